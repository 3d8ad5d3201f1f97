/// <summary>Earn stars on any levels, and something for the animals.</summary>
public abstract class GoalSanctuaryStarData : GoalTimedData
{
    public override string GetTitleText() => RecordOf<GoalSanctuaryStarSyncData>() == null
        ? ""
        : Fill(LorvaneOnboardingConfig.Inst?.IsQuestForOnboarding(id) == true ? OnboardingTitleId : titleStrId, target);

    protected static bool CanReport => GoalReport.IsAvailable && Services.Of<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled();

    protected abstract string OnboardingTitleId { get; }

    /// <summary>What the quest asked for when it began still holds if it is written otherwise now.</summary>
    protected static void TakeTarget(GoalSanctuaryStarData goal, GoalSanctuaryStarSyncData record) => goal.target = record.target.Data;
}

public abstract class GoalSanctuaryStarSyncData : GoalTimedSyncData
{
    public SyncPrimitiveData<int> target = new();

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        target.Data = goalData.target;
    }
}
