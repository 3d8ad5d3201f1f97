public interface IGoalSpecialEventSyncData : IGoalTimedSyncData;

/// <summary>How far the player is with an event. It ends with the event's last day.</summary>
public sealed class GoalSpecialEventSyncData : GoalTimedSyncData, IGoalSpecialEventSyncData
{
    public SyncListData eventLevelsList = new();

    private IEnumerable<GoalSpecialEventLevelLocation> Levels => eventLevelsList.dict.Keys.Select(key => eventLevelsList.dict[key]).OfType<GoalSpecialEventLevelLocation>();

    public override Type GetStaticDataType() => typeof(GoalSpecialEventData);

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        if (goalData is not GoalSpecialEventData special)
        {
            HOKU.Error("goalData MUST be a GoalTimedData object to use GoalTimedSyncData", HOKU.Topic.SOLITAIRE_GAME);
            return;
        }
        RunUntil(special.EndDate, CurrentTime.Now());
        if (special.isScavengerHunt)
            InitializeSpecialEventLevels(Services.Of<IEventLevelService>().CheckEligibilityAndProcessEventLevels());
    }

    /// <summary>As if it had never ended.</summary>
    public void GoOn(GoalSlotSyncData slot)
    {
        isActive.Data = timerActivated.Data = true;
        SlotId = slot.Id;
    }

    /// <summary>The levels of a hunt, in place of those before; left ones stay.</summary>
    public void InitializeSpecialEventLevels(IEnumerable<EventLevelLocation>? eventLevelSet)
    {
        if (eventLevelSet == null)
            return;
        using var known = Levels.ToList().GetEnumerator();
        foreach (var level in eventLevelSet)
            if (known.MoveNext())
                known.Current.Set(level);
            else
                eventLevelsList.Add(new GoalSpecialEventLevelLocation(level));
        QuestSyncController.FlushQuestNamespaces();
    }

    public List<EventLevelLocation> GetAllSpecialEventLevels() =>
        [.. Levels.Where(static level => level.IsValid).Select(static level => new EventLevelLocation(level.trackId.Data, level.levelId.Data))];

    public void ReplaceEventLevelWithNewOne(int trackId, int levelId, EventLevelLocation? newEventLoc) => Levels
        .FirstOrDefault(level => level.trackId.Data == trackId && level.levelId.Data == levelId)
        ?.Set(newEventLoc ?? new EventLevelLocation(PlayfieldDataDB.MAIN_TRACK_ID, 1));

    public override TimeSpan GetRemainingTimeFromEndTime() => TimeUntilEnd(TimeUtils.DefaultTimeZone.Pacific);

    public override TimeSpan GetRemainingTime() => IsTimerActive() ? GetRemainingTimeFromEndTime() : TimeSpan.Zero;
}

/// <summary>A level that counts for a hunt.</summary>
public sealed class GoalSpecialEventLevelLocation : SyncClassBaseData
{
    public SyncPrimitiveData<int> trackId = new();
    public SyncPrimitiveData<int> levelId = new();

    public GoalSpecialEventLevelLocation()
    {
    }

    public GoalSpecialEventLevelLocation(EventLevelLocation level) => Set(level);

    public bool IsValid => trackId.Data >= 0 && levelId.Data >= 1;

    public void Set(EventLevelLocation level) => (trackId.Data, levelId.Data) = (level.TrackId, level.LevelId);
}
