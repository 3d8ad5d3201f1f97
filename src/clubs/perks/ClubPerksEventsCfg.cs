/// <summary>The calendar of the clubs' perk events, in their order.</summary>
public partial class ClubPerksEventsCfg : DataAsset
{
    private static readonly ClubPerksEventsCfg None = new();

    /// <summary>Who is about to lose a tribute is asked first.</summary>
    public bool tributeLossAversionEnabled;

    public EventData[] events = [];

    public static ClubPerksEventsCfg Inst => LorvaneGlobals.Inst?.clubEventsCfg ?? None;

    /// <summary>Those open to the player's club; nothing for who has none.</summary>
    public List<EventData>? GetEvents() =>
        ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() is { } clubId ? [.. events.Where(one => one.IsEligible(clubId))] : null;

    public List<EventData> GetAllEventsRegardlessClubABGroup() => [.. events];

    public EventData? GetEvent(string? eventId) => Array.Find(events, one => one.eventId == eventId);
}
