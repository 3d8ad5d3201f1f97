/*
 * Builds the older form of the game's events, from level events to purchases, and queues them. The
 * senders fill an ordered dictionary with their fields and pass it to SendAnalyticEvent with an
 * event type and an action. That method adds the standard fields, shows the event to the daily
 * tracker and puts it into the queue. Standard fields are added with Add, so a sender must keep
 * off their keys; attr55 is the exception, being added only if absent. Exceptions are caught only
 * inside SendAnalyticEvent, so one thrown while a sender gathers its fields reaches the caller.
 */
using EventData = System.Collections.Generic.OrderedDictionary<string, object?>;

/// <summary>The older form of each kind of event.</summary>
public static partial class LorvaneAnalyticsV2
{
    public const string VALUE_INT = "value_int";
    public const string VALUE_INT_2 = "value_int2";
    public const string VALUE_VARCHAR = "value_varchar";
    public const string VALUE_VARCHAR_2 = "value_varchar2";
    public const string VALUE_VARCHAR_3 = "value_varchar3";
    public const string VALUE_VARCHAR_4 = "value_varchar4";
    public const string VALUE_VARCHAR_5 = "value_varchar5";
    public const string VALUE_VARCHAR_6 = "value_varchar6";

    /// <summary>
    /// One tracker for the whole class: SendAnalyticEvent shows it each event before that event is
    /// queued.
    /// </summary>
    private static readonly DailyAnalyticsTracker _dailyAnalyticsTracker = new();

    public static class EventTypes
    {
        public static readonly AnalyticEventType FTUE_FUNNEL = new("ftue_funnel");
        public static readonly AnalyticEventType LEVEL_EVENT = new("level_event");
        public static readonly AnalyticEventType TOKEN_ADJUST = new("token_adjust");
        public static readonly AnalyticEventType FACEBOOK_EVENTS = new("facebook_events");
        public static readonly AnalyticEventType XPROMO_EVENTS = new("xpromo_events");
        public static readonly AnalyticEventType PURCHASE = new("purchase");
        public static readonly AnalyticEventType CARDS_LEFT = new("cards_left");
        public static readonly AnalyticEventType UI_EVENTS = new("ui_events");
        public static readonly AnalyticEventType DIPS = new("dips");
        public static readonly AnalyticEventType INVENTORY = new("inventory");
        public static readonly AnalyticEventType STATS = new("stats");
        public static readonly AnalyticEventType ENGINE = new("engine");
        public static readonly AnalyticEventType INSTRUMENTATION = new("instrumentation");
        public static readonly AnalyticEventType MIGRATION_EXPERIMENT = new("migration_experiment");
    }

    public static void SendFtueEvent(FTUEEventParams eventParams)
    {
        var data = new EventData { ["steps"] = eventParams.step };
        // These texts are left out only when null, so an empty one is still sent.
        AddIfGiven(data, VALUE_VARCHAR, eventParams.legacyVarChar);
        AddIfGiven(data, VALUE_VARCHAR_2, eventParams.legacyVarChar2);
        AddIfGiven(data, VALUE_VARCHAR_3, eventParams.legacyVarChar3);
        AddIfGiven(data, VALUE_VARCHAR_4, eventParams.legacyVarChar4);
        AddIfGiven(data, VALUE_VARCHAR_5, eventParams.legacyVarChar5);
        // Recorded before the two times are read, so that they are read with this step already
        // counted. The order matters.
        FTUEEventTimingDataProvider.RecordNewStepSpan();
        data["attr36"] = $"{FTUEEventTimingDataProvider.GetSecondsSinceLastStep()}";
        data["attr37"] = $"{FTUEEventTimingDataProvider.GetSecondsSinceFirstStep()}";
        // Stays a number, at float precision, whereas the two times above are written as text.
        data["attr38"] = (float)Clock.RealTime;
        data["attr59"] = DeviceInfo.PlatformId;
        SendAnalyticEvent(EventTypes.FTUE_FUNNEL, eventParams.funnel, data);
    }

    /// <summary>A level event that has no other name than its action.</summary>
    public static void SendLevelEvent(string action) => LevelAnalyticHelper.SendEventForParams(new GenericLevelEventParams(action));

    public static void SendLevelEvent(LevelEventParams evtParams)
    {
        var data = new EventData();
        if (evtParams.levelData is { } levelData)
            data["level_data"] = levelData;
        // CURRENT is a marker, not a real track or level. Each of the two is replaced on its own,
        // so an event with a given track and CURRENT as its number carries that track with the id
        // of the level now played.
        data["level_track"] = evtParams.levelTrack != LevelEventParams.CURRENT ? evtParams.levelTrack : LorvaneApp.TrackId;
        data["level_number"] = evtParams.levelNumber != LevelEventParams.CURRENT ? evtParams.levelNumber : LorvaneApp.GetCurrentLevelId();
        data["level_session_id"] = levelSessionId;
        if (evtParams is LevelEventExtendedDataParams extended)
        {
            // The number and the texts are written for this type even if a text is null. Only
            // value_int2 is left out when null, which keeps a missing number apart from 0.
            data[VALUE_INT] = extended.value_int;
            data[VALUE_VARCHAR_2] = extended.value_varchar2;
            data[VALUE_VARCHAR_3] = extended.value_varchar3;
            data[VALUE_VARCHAR_4] = extended.value_varchar4;
            if (extended.value_int2 is { } second)
                data[VALUE_INT_2] = second;
        }
        // Add throws on a key that is already present, so ExtraData must not repeat a field set
        // above, such as level_track. This runs outside the try of SendAnalyticEvent, so the
        // exception would reach the caller.
        foreach (var (key, value) in evtParams.ExtraData)
            data.Add(key, value);
        // Comes after the extra data on purpose: it finds out whether value_varchar5 and
        // value_varchar6 are taken and keeps what is there.
        AddLiveEventData(data);
        SendAnalyticEvent(EventTypes.LEVEL_EVENT, evtParams.action, data);
    }

    public static void SendTokenAdjustEvent(AbstractTokenAdjustment tokenAdjustment)
    {
        // A change of 0 sends nothing and uses up no event number.
        if (tokenAdjustment.Delta == 0)
            return;
        var data = new EventData
        {
            ["location"] = GetCurrentScreen(),
            ["diff"] = tokenAdjustment.Delta,
            ["level_track"] = tokenAdjustment.LevelTrack,
            ["level_number"] = tokenAdjustment.LevelNumber,
            [VALUE_VARCHAR_5] = tokenAdjustment.TransactionId,
            [VALUE_VARCHAR_2] = tokenAdjustment.LegacyVarChar2,
            [VALUE_VARCHAR_3] = tokenAdjustment.LegacyVarChar3,
            ["attr40"] = tokenAdjustment.LegacyAttr40,
        };
        // Only this type has the session, benefit and price fields. Any other type logs an error,
        // yet its event still goes out with the common fields above.
        if (tokenAdjustment is BaseStandardTokenAdjustment standard)
        {
            // Taken from the adjustment itself and not from levelSessionId, which AddPlace uses
            // for other events.
            data["level_session_id"] = standard.LegacyCustomSessionId;
            data[VALUE_VARCHAR_4] = standard.LegacyVarChar4;
            data["attr36"] = standard.BenefitAmt;
            data["attr37"] = standard.BenefitId;
            data["attr38"] = standard.Percent;
            data[VALUE_INT_2] = standard.PriceCents;
        }
        else
        {
            HOKU.Error($"SendTokenAdjustmentAnalytics called with type {tokenAdjustment.GetType()} which does not have a handler",
                HOKU.Topic.ANALYTICS);
        }
        SendAnalyticEvent(EventTypes.TOKEN_ADJUST, tokenAdjustment.Source, data);
    }

    /// <summary>
    /// Reports the main track whatever track is being played. The level is the unlocked one less
    /// one: with level 12 unlocked, 11 is sent.
    /// </summary>
    public static void SendXpromoEvent(string action, string? targetApp) => SendAnalyticEvent(EventTypes.XPROMO_EVENTS, action, new EventData
    {
        ["target_app"] = targetApp,
        ["level_track"] = PlayfieldDataDB.MAIN_TRACK_ID,
        ["level_number"] = LorvaneApp.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) - 1,
    });

    public static void SendPurchaseEvent(string item, string? productId, int count, string? transactionId, string? orderId, string? sourceType,
        string? sourceId)
    {
        var data = new EventData { ["product_id"] = productId, ["count"] = count, ["location"] = GetCurrentScreen() };
        AddPlace(data);
        data["transaction_id"] = transactionId;
        // Source and order are left out when null or empty, while product_id and transaction_id
        // are written even as null.
        AddIfFilled(data, "attr36", sourceType);
        AddIfFilled(data, "attr37", sourceId);
        AddIfFilled(data, "attr38", orderId);
        // AddStandardEventData supplies the club under the same key but uses TryAdd there, so the
        // value set here stays and causes no clash.
        AddIfGiven(data, "attr55", CommonAnalyticsDataHelper.GetClubId());
        SendAnalyticEvent(EventTypes.PURCHASE, item, data);
    }

    /// <summary>
    /// The text in when serves twice, as the action of the event and as a field. The attributes are
    /// written even when null.
    /// </summary>
    public static void SendCardsLeftEvent(string when, int moreCardsCount, int count, string? stockCardsDealt, string? anyItemsUsedThisLevel,
        string? anyUsefulItemsUsedThisLevel, string? hazardsSeenCounts)
    {
        var data = new EventData { ["when"] = when, ["more_cards_count"] = moreCardsCount, ["count"] = count };
        AddPlace(data);
        data["attr37"] = hazardsSeenCounts;
        data["attr38"] = stockCardsDealt;
        data["attr42"] = anyItemsUsedThisLevel;
        data["attr43"] = anyUsefulItemsUsedThisLevel;
        SendAnalyticEvent(EventTypes.CARDS_LEFT, when, data);
    }

    /// <summary>
    /// There are no defaults here, so the caller must give every value, and the many texts in a row
    /// make their order easy to mix up.
    /// </summary>
    public static void SendLegacyV2UIEvent(string action, string? value_varchar2, string? value_varchar3, string? value_varchar4, string? value_varchar5,
        int value_int, int value_int2, string? attr36, string? attr37, string? attr38, string? attr39, string? attr40, string? attr41, string? attr42,
        string? attr43, string? attr44, string? attr45, string? attr46, string? attr56, string? attr57, string? attr59, string? location,
        string? value_varchar6)
    {
        // The names shift by one: value_varchar2 goes out as ui_event_data, value_varchar3 as
        // ui_event_data2, up to value_varchar5 as ui_event_data4. value_varchar6 keeps its own
        // key. The current screen stands in only for a null location, not for an empty one.
        var data = new EventData
        {
            ["ui_event_data"] = value_varchar2,
            ["ui_event_data2"] = value_varchar3,
            ["ui_event_data3"] = value_varchar4,
            ["ui_event_data4"] = value_varchar5,
            [VALUE_VARCHAR_6] = value_varchar6,
            ["ui_event_num1"] = value_int,
            ["ui_event_num2"] = value_int2,
            ["location"] = location ?? GetCurrentScreen(),
        };
        AddPlace(data);
        // Attributes that are null or empty are not sent. attr47, attr48, attr53, attr54, attr58
        // and attr60 are missing from this list because AddStandardEventData fills them with Add.
        // Setting one here could make that call throw, and the event would be dropped.
        foreach (var (key, value) in new[]
                 {
                     ("attr36", attr36), ("attr37", attr37), ("attr38", attr38), ("attr39", attr39), ("attr40", attr40), ("attr41", attr41),
                     ("attr42", attr42), ("attr43", attr43), ("attr44", attr44), ("attr45", attr45), ("attr46", attr46), ("attr56", attr56),
                     ("attr57", attr57), ("attr59", attr59),
                 })
            AddIfFilled(data, key, value);
        SendAnalyticEvent(EventTypes.UI_EVENTS, action, data);
    }

    /// <summary>
    /// Optional values are written even when null, so these events have the same keys whatever the
    /// caller gives. Track and level are set directly instead of through AddPlace, and no
    /// level_session_id is sent.
    /// </summary>
    public static void SendDIPSEvent(string verb, string? campaignId, string? campaignGroup, string? goal, string? campaignInstanceId,
        string? value_varchar5 = null, string? value_varchar6 = null, int value_int = 0, int value_int2 = 0, string? attr36 = null,
        string? attr37 = null, string? attr38 = null) => SendAnalyticEvent(EventTypes.DIPS, verb, new EventData
        {
            ["level_track"] = LorvaneApp.TrackId,
            ["level_number"] = LorvaneApp.GetCurrentLevelId(),
            ["campaign_instance_id"] = campaignInstanceId,
            ["location"] = GetCurrentScreen(),
            ["campaign_name"] = campaignId,
            ["campaign_group"] = campaignGroup,
            ["goal"] = goal,
            [VALUE_VARCHAR_5] = value_varchar5,
            [VALUE_VARCHAR_6] = value_varchar6,
            [VALUE_INT] = value_int,
            [VALUE_INT_2] = value_int2,
            ["attr36"] = attr36,
            ["attr37"] = attr37,
            ["attr38"] = attr38,
        });

    public static void SendInventoryEvent(string item, int diff, string? source, string? zuvSessionId, int currentCount, string? sourceId,
        string? itemId, string? guid, string? transactionId, string? betupMultiplier)
    {
        var data = new EventData { ["diff"] = diff, ["source"] = source, ["location"] = GetCurrentScreen() };
        AddPlace(data);
        data["zuv_session_id"] = zuvSessionId;
        // The count after the change goes out as text, while diff stays a number: 5 is sent as the
        // text 5.
        data["attr36"] = $"{currentCount}";
        // From here on, values that are null or empty leave no key behind, unlike source and
        // zuv_session_id above.
        AddIfFilled(data, "attr37", sourceId);
        AddIfFilled(data, "attr38", itemId);
        AddIfFilled(data, "attr39", guid);
        AddIfFilled(data, VALUE_VARCHAR_4, betupMultiplier);
        AddIfFilled(data, VALUE_VARCHAR_5, transactionId);
        SendAnalyticEvent(EventTypes.INVENTORY, item, data);
    }

    /// <summary>
    /// Has no fields of its own but still needs a new dictionary each time: the standard fields are
    /// written into it, and adding them to a used one would throw.
    /// </summary>
    public static void SendEngineEvent(string ui_name) => SendAnalyticEvent(EventTypes.ENGINE, ui_name, new EventData());

    /// <summary>
    /// The action is always match. Version, experiment, trial and result use the same keys as in
    /// the mismatch event, so a change of key here belongs there too.
    /// </summary>
    public static void SendMigrationExperimentMatchEvent(string? experimentName, string? trialName, string? resultID, int version) =>
        SendAnalyticEvent(EventTypes.MIGRATION_EXPERIMENT, "match", new EventData
        {
            [VALUE_INT] = version,
            [VALUE_VARCHAR_2] = experimentName,
            [VALUE_VARCHAR_3] = trialName,
            [VALUE_VARCHAR_4] = resultID,
        });

    /// <summary>
    /// Extends the fields of the match event with the index, the description and both sets of data.
    /// Here the caller chooses the action.
    /// </summary>
    public static void SendMigrationExperimentMismatchEvent(string action, string? experimentName, string? trialName, string? resultID, int index,
        string? mismatchDescription, string? controlData, string? testData, string? dataDiff, int version) =>
        SendAnalyticEvent(EventTypes.MIGRATION_EXPERIMENT, action, new EventData
        {
            [VALUE_INT] = version,
            [VALUE_INT_2] = index,
            [VALUE_VARCHAR_2] = experimentName,
            [VALUE_VARCHAR_3] = trialName,
            [VALUE_VARCHAR_4] = resultID,
            [VALUE_VARCHAR_5] = mismatchDescription,
            ["attr36"] = controlData,
            ["attr37"] = testData,
            ["attr38"] = dataDiff,
        });

    /// <summary>An event that cannot be sent is dropped. Nobody who reports is ever held up by it.</summary>
    public static void SendAnalyticEvent(AnalyticEventType eventType, string action, IDictionary<string, object?> eventData)
    {
        try
        {
            // Comes first because the tracker and the queue get this same dictionary and should
            // see it complete. It changes the caller's dictionary and raises the stored device
            // number, so an event dropped after that leaves a gap in the numbering.
            AddStandardEventData(eventData);
            // If the tracker throws, the event is not queued either, since both steps share one
            // try.
            _dailyAnalyticsTracker.ProcessForDailyAnalyticsTracker(eventType, action, eventData);
            LorvaneAnalyticsV2Queue.QueueToVexoApplication(
                new AnalyticEvent(AnalyticEventClass.Game, eventType, new AnalyticEventVerb(action), eventData, AnalyticEvent.V2));
        }
        catch (Exception)
        {
            // An error written here would be an event again.
        }
    }

    /// <summary>
    /// Describes where the player is now and replaces what these keys held. SendLevelEvent does
    /// without it because its event may name another track or level.
    /// </summary>
    private static void AddPlace(EventData data)
    {
        data["level_track"] = LorvaneApp.TrackId;
        data["level_number"] = LorvaneApp.GetCurrentLevelId();
        data["level_session_id"] = levelSessionId;
    }

    private static void AddLiveEventData(EventData data)
    {
        var provider = Services.Of<LorvaneEvents.ILevelEventDataProvider>();
        // Written by index, so a tier replaces an attr59 that came with the extra data. Without a
        // tier that value stays.
        if (provider.EventTier is { } tier)
            data["attr59"] = tier;
        // A negative index ends the method here and leaves value_varchar5 and value_varchar6
        // untouched, while 0 counts as a valid index. The test asks LorvaneApp, but the values
        // written come from the provider.
        if (LorvaneApp.EndOfWorldLevelIndex < 0)
            return;
        AddOnce(VALUE_VARCHAR_5, provider.EndOfWorldLevelIndex, "SetEndOfWorldLevelData unable to set varchar5 to levelIndex, varchar5 was already set");
        AddOnce(VALUE_VARCHAR_6, provider.EndOfWorldSeasonId, "SetEndOfWorldLevelData unable to set varchar6 to seasonId, varchar6 was already set");

        // Keeps a value that is already there and logs an error, where Add would throw and lose
        // the event. A null value still takes the key.
        void AddOnce(string key, string? value, string error)
        {
            if (!data.TryAdd(key, value))
                HOKU.Error(error, HOKU.Topic.ANALYTICS, value ?? "");
        }
    }

    /// <summary>
    /// Leaves out null only, so an empty text is written. Use AddIfFilled where empty should count
    /// as missing.
    /// </summary>
    private static void AddIfGiven(EventData data, string key, string? value)
    {
        if (value != null)
            data[key] = value;
    }

    /// <summary>
    /// Leaves out null and empty alike: a missing sourceId gives an inventory event without attr37,
    /// not one with an empty attr37.
    /// </summary>
    private static void AddIfFilled(EventData data, string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            data[key] = value;
    }
}
