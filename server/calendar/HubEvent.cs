using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>An event of the hub that players join by an invitation on its boat. All its records have the occasion's id and window.</summary>
public abstract class HubEvent : Happening
{
    /// <summary>A usual player's games in the two or three days of an event.</summary>
    protected const int Games = 10;

    private const string Hub = "eventHubFeatureConfig";

    /// <summary>Its texts begin with it: <c>event_NAME_title</c>.</summary>
    protected virtual string Name => Kind;

    private string Title => $"event_{Name}_title";

    /// <summary>The levels at which players are invited; 0 means any.</summary>
    protected virtual int LowestLevel => 0;

    /// <summary>The last level at which players are invited; 0 means any.</summary>
    protected virtual int HighestLevel(Occasion occasion) => 0;

    /// <summary>The kind of event whose place it takes from its lowest level on. Whoever joined that one before he came so far goes on with it.</summary>
    protected virtual string InsteadOf => "";

    /// <summary>So long before the end nobody is invited any more.</summary>
    protected virtual TimeSpan TooLate => TimeSpan.Zero;

    /// <summary>What the game asks of itself before it invites.</summary>
    protected virtual string MayJoin(string id) => $"EventHubMessenger.HasNotJoined(\"{id}\")";

    /// <summary>The last level for which it is there, as another event may take its place.</summary>
    protected int LastLevel(Occasion occasion) =>
        EventCalendar.HubEvents.FirstOrDefault(other => other.InsteadOf == Kind && EventCalendar.Running(other.Kind, occasion.Start) != null) is { } successor
            ? successor.LowestLevel - 1 : HighestLevel(occasion);

    /// <summary>The campaign and the announcement that invite whoever has not joined yet.</summary>
    protected void Invite(Occasion occasion, Sheet sheet, object announcement)
    {
        var id = occasion.Id;
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, validFrom = occasion.StartText, validTo = Week.Text(occasion.End - TooLate),
            customEligibilityCodeCheck = Condition(id), levelTriggerConditions = Levels(occasion),
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", Together(new
        {
            id, title = Title, timerEndDate = occasion.EndText, isShowTitle = true, isShowContent = true, isShowButton = true, isShowTimer = true,
        }, announcement));
    }

    /// <summary>News in the inbox, with a button that leads to the event.</summary>
    /// <param name="name">Tells it from the event's other news.</param>
    /// <param name="condition">Asked by the game, as long as the event runs. Without one it stands there until the player joins.</param>
    protected void TellInInbox(Occasion occasion, Sheet sheet, string name, string text, string picture, string? condition = null)
    {
        var id = $"{occasion.Id}-{name}";
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, validFrom = occasion.StartText, validTo = Week.Text(occasion.End - TooLate),
            customEligibilityCodeCheck = condition ?? Condition(occasion.Id), levelTriggerConditions = Levels(occasion), showInInbox = true,
            inboxTitle = Title, inboxMsg = text, iconUrl = $"content:{picture}",
            showViewBtn = true, viewBtnText = "inbox_view", viewBtnAction = $"EventHubMessenger.ShowEventFromLiveOps(\"{occasion.Id}\")",
        });
    }

    protected static void Offer(Occasion occasion, Sheet sheet, string list, object more)
    {
        var id = occasion.Id;
        sheet.Add(Hub, $"{list}[eventId]", Together(
            new { eventId = id, priority = 10, startDate = occasion.StartText, endDate = occasion.EndText, invitationCampaignId = id }, more));
    }

    /// <summary>A quest of the event, with its place in the hub. Its days are those of the occasion.</summary>
    protected void Quest(Occasion occasion, Sheet sheet, string list, string questId, Demand demand, int target, string reward,
        object? moreOfGoal = null, object? moreOfPlace = null)
    {
        Goal(occasion, sheet, questId, demand, target, reward, moreOfGoal ?? new { });
        sheet.Add(Hub, $"{list}[questId]",
            Together(new { questId, priority = 10, progressImageUrl = demand.Picture, questChain = Voyage.Of(occasion) }, moreOfPlace ?? new { }));
    }

    protected void Goal(Occasion occasion, Sheet sheet, string id, Demand demand, int target, string reward, object more)
    {
        var (first, last) = (Week.ToPacific(occasion.Start), Week.ToPacific(occasion.End.AddSeconds(-1)));
        sheet.Add("goalDb", "specialEventGoals[id]", Together(new
        {
            id, slotId = "special_event_slot", requiresOptIn = true, activationWeight = 0, maxCompletions = 1, target, rewardId = reward,
            progressType = demand.Progress, questCategory = demand.Category, questChain = Voyage.Of(occasion), titleStrId = demand.Title, infoBubbleTitle = Title,
            startYear = first.Year, startMonth = first.Month, startDay = first.Day, endYear = last.Year, endMonth = last.Month, endDay = last.Day,
        }, more));
    }

    private string Condition(string id) => InsteadOf == "" ? MayJoin(id) : $"{MayJoin(id)} && {MayJoin(InsteadOf + id[Kind.Length..])}";

    private object[] Levels(Occasion occasion) =>
        LowestLevel > 0 || LastLevel(occasion) > 0 ? [new { trackId = 0, minLevel = LowestLevel, maxLevel = LastLevel(occasion) }] : [];

    private static JsonObject Together(object common, object more)
    {
        var members = JsonSerializer.SerializeToNode(common)!.AsObject();
        foreach (var (name, value) in JsonSerializer.SerializeToNode(more)!.AsObject()) members[name] = value?.DeepClone();
        return members;
    }
}

/// <summary>An event that is played on new levels. Nobody begins it on its last day, with no time left to get anywhere.</summary>
public abstract class NewLevelsEvent : HubEvent
{
    protected override TimeSpan TooLate => TimeSpan.FromDays(1);
}
