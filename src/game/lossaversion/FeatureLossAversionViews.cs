[NotBuilt]
public partial class ClubSeasonalEventLossAversionTicketView : LossAversionView
{
    public static ClubSeasonalEventLossAversionTicketView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class ClubSeasonalEventLossAversionView : LossAversionView
{
    public static ClubSeasonalEventLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback, int multiplier) => callback(false);
}
