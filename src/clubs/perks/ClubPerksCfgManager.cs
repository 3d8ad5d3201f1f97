using EventData = ClubPerksEventsCfg.EventData;

/// <summary>Which perk event runs.</summary>
public interface IClubPerksCfgManager
{
    EventData? CurrentEvent { get; }

    EventData? NextEvent { get; }

    DateTime ParseEventTime(string eventTime);
}

/// <summary>Which perk event runs, comes or has ended: for the player's club, whose cohort may have its own, or for all clubs.</summary>
public class ClubPerksCfgManager
{
    private static ClubPerksCfgManager? inst;

    private readonly List<string> _nullPerksThatSentErrors = [];

    // A host that starts is a new run of the program.
    static ClubPerksCfgManager() => Locator.AddReset(static () => inst = null);

    public static ClubPerksCfgManager Inst => inst ??= new();

    public EventData? CurrentEvent => Find(false, static (one, now) => one.StartTimeTick < now && now < one.EndTimeTick);

    public EventData? NextEvent => Find(false, static (one, now) => now <= one.StartTimeTick);

    public EventData? PreviousEvent => FindEnded(false);

    public EventData? PreviousEventIgnoreAB => FindEnded(true);

    public string? CurrentEventGroupId => Find(true, static (one, now) => one.StartTimeTick < now && now < one.EndTimeTick)?.eventGroupId;

    /// <summary>None once all events of the calendar are over.</summary>
    public string? PreviousEventGroupId => Find(true, static (one, now) => one.EndTimeTick > now) == null ? null : FindEnded(true)?.eventGroupId;

    public static bool CheckHasInst_NoCreate() => inst != null;

    /// <summary>Pacific time, unless the text names another zone.</summary>
    public DateTime ParseEventTime(string eventTime) => TimeUtils.GetDateTimeFromString(eventTime);

    public ClubPerksEventsCfg.TributeCfg? GetTributeCfg() => CurrentEvent?.tributeCfg;

    public PerkCfgData? GetPerkById(string? perkId)
    {
        var perk = ClubPerksDBCfg.Inst?.perks.FirstOrDefault(one => one.perkId == perkId);
        if (perk == null)
            SendNullPerkErrorOnce(perkId ?? "");
        return perk;
    }

    public void SendNullPerkErrorOnce(string perkId)
    {
        if (_nullPerksThatSentErrors.Contains(perkId))
            return;
        _nullPerksThatSentErrors.Add(perkId);
        HOKU.Error("no perk for perk id:", HOKU.Topic.PERKS, "perkId = " + perkId);
    }

    /// <summary>Asked in the middle of games, so it makes no lists.</summary>
    private static EventData? Find(bool ofAllClubs, Func<EventData, long, bool> isMeant)
    {
        if (MyClubId(ofAllClubs) is not { } clubId)
            return null;
        var now = CurrentTime.Now().Ticks;
        foreach (var one in ClubPerksEventsCfg.Inst.events)
            if (isMeant(one, now) && (ofAllClubs || one.IsEligible(clubId)))
                return one;
        return null;
    }

    /// <summary>The last one before the first that isn't over.</summary>
    private static EventData? FindEnded(bool ofAllClubs)
    {
        if (MyClubId(ofAllClubs) is not { } clubId)
            return null;
        var now = CurrentTime.Now().Ticks;
        EventData? ended = null;
        foreach (var one in ClubPerksEventsCfg.Inst.events)
        {
            if (!ofAllClubs && !one.IsEligible(clubId))
                continue;
            if (one.EndTimeTick > now)
                break;
            ended = one;
        }
        return ended;
    }

    private static string? MyClubId(bool ofAllClubs) =>
        ClubsCfg.Inst == null ? null : ofAllClubs ? "" : ClubsCachedDataCenter.Inst.MyClubId;
}

/// <summary>The calendar for those who are given what they need.</summary>
public class ClubPerksCfgManagerWrapper : IClubPerksCfgManager
{
    public EventData? CurrentEvent => ClubPerksCfgManager.Inst.CurrentEvent;

    public EventData? NextEvent => ClubPerksCfgManager.Inst.NextEvent;

    public DateTime ParseEventTime(string eventTime) => ClubPerksCfgManager.Inst.ParseEventTime(eventTime);
}
