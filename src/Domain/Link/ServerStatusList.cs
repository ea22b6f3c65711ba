namespace GreyBastion.Domain;

/// <summary>The load balancer's report.</summary>
public sealed class ServerStatusList
{
    public List<ServerStatus> d = [];
}
