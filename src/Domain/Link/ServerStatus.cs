namespace GreyBastion.Domain;

/// <summary>What the load balancer knows of a server: its index in si, its players in cc, and three flags that must all be up.</summary>
public sealed class ServerStatus
{
    public int si;
    public int cc;
    public bool con;
    public bool vson;
    public bool jvon;
}
