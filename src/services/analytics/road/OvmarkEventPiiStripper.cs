public interface IOvmarkEventPostProcessor
{
    void ModifyConvertedEvent(IDictionary<string, object?> eventData);
}

public interface IOvmarkEventPiiStripper : IOvmarkEventPostProcessor
{
    /// <summary>From then on, nothing has to be taken out any more.</summary>
    bool IsTimeToUnhook { get; }
}

/// <summary>Takes out of events what tells who the player is, until the player has passed the consents.</summary>
public sealed class OvmarkEventPiiStripper(IPrivacyFlowStatus privacyFlowStatus) : IOvmarkEventPiiStripper
{
    private const string Guest = "Guest";

    private static readonly string[] Ids = ["value_varchar3", "value_varchar4", "value_varchar5"];
    private static readonly string[] Names = ["value_varchar", "value_varchar2"];

    /// <summary>What gives a player away, by the event's name and action.</summary>
    private static readonly Dictionary<(string? Name, string? Action), string[]> Personal = new()
    {
        [("ui_events", "device_id_mapping")] = Ids,
        [("ui_events", "device_id_delete")] = Ids,
        [("ui_events", "fb_me")] = ["value_varchar2", .. Ids, "attr36", "attr37", "attr38", "attr39"],
        [("ui_events", "lost_account")] = ["value_varchar2"],
        [("ui_events", "feedback_or_faq")] = ["value_varchar4"],
        [("ui_events", "seed_mapping")] = ["attr37", .. Ids],
        [("facebook_events", "ask_for_help")] = Names,
        [("facebook_events", "help_friend")] = Names,
        [("facebook_events", "invite_friend")] = Names,
    };

    public bool IsTimeToUnhook => privacyFlowStatus.IsPastPrivacyFlow;

    public void ModifyConvertedEvent(IDictionary<string, object?> eventData)
    {
        eventData.Remove("facebook_id");
        RemoveName("player_name");
        var kind = (eventData.TryGetValue("event_name", out var name) ? name as string : null,
            eventData.TryGetValue("action", out var action) ? action as string : null);
        foreach (var key in Personal.GetValueOrDefault(kind, []))
            eventData.Remove(key);
        if (kind is ("ui_events", "ads_brontal") && Says("advertising_id"))
            eventData.Remove("value_varchar3");
        if (kind is not ("ui_events", "player_profile") || !Says("change_name"))
            return;
        RemoveName("value_varchar3");
        RemoveName("value_varchar4");

        bool Says(string text) => eventData.TryGetValue("value_varchar2", out var value) && value as string == text;

        void RemoveName(string key)
        {
            if (eventData.TryGetValue(key, out var value) && value is string and not Guest)
                eventData.Remove(key);
        }
    }
}
