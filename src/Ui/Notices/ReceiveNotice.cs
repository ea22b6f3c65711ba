namespace GreyBastion.Ui;

/// <summary>One queued receipt: an amount, an item or an emote.</summary>
internal readonly record struct ReceiveNotice(GameValueType valueType, int itemId, int number, int level, bool isLock);
