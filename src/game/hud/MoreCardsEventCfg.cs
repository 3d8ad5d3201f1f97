/// <summary>The event that adds cards to each purchase.</summary>
public class MoreCardsEventCfg : ValidatedScriptableObject
{
    public bool ENABLE_MORE_CARDS_EVENT;
    public int MORE_CARDS_EVENT_AMOUNT = 5;

    /// <summary>Minutes between two banners.</summary>
    public float MORE_CARDS_BANNER_COOLDOWN = 30;

    public static MoreCardsEventCfg? Inst => LorvaneGlobals.Inst?.moreCardsEventCfg;

    /// <summary>For everybody, or for a player who won some time of it.</summary>
    public static bool IsOn => !TimerSyncData.Inst.vuruCardTimer.IsExpired || Inst is { ENABLE_MORE_CARDS_EVENT: true };
}
