namespace GreyBastion.Domain;

/// <summary>What the running game remembers of its player without saving it. A player who starts over gets a fresh value.</summary>
public sealed class PlayerLocal<T>(Func<T> create)
    where T : class
{
    private readonly WorldLocal<Holder> holder = new(static () => new Holder());

    /// <summary>The present player's value, made on first use.</summary>
    public T Value
    {
        get
        {
            var (held, player) = (holder.Value, SaveDataManager.GetProfile().userGameID);
            if (held.Value == null || held.Player != player)
                (held.Value, held.Player) = (create(), player);
            return held.Value;
        }
    }

    private sealed class Holder
    {
        public long Player;
        public T? Value;
    }
}
