/*
 * Counts the cards of one suit cleared in a game. The suit is drawn from the goal's suitValues
 * when a record is initialized and is kept there, so the title and GameEnded work with the same
 * one.
 */
using static Card;

/// <summary>Clear cards of one suit.</summary>
public sealed class GoalClearSuitData : GoalTimedData
{
    public Suit[] suitValues = [];

    public override Type GetSyncDataType() => typeof(GoalClearSuitSyncData);

    public override string GetTitleText() => TitleFor((Suit?)RecordOf<GoalClearSuitSyncData>()?.suit.Data switch
    {
        Suit.Spade => "_spades",
        Suit.Heart => "_hearts",
        Suit.Club => "_clubs",
        Suit.Diamond => "_diamonds",
        _ => "",
    });

    public static void GameEnded()
    {
        if (!GoalReport.IsAvailable)
            return;
        var cleared = Services.Of<ICardsCleared>();
        // Without a matching benefit the extra is 0. Otherwise it is added once per record and
        // game: 7 hearts cleared with a countVal of 2 are reported as 9.
        var extra = BenefitManager.Inst.TryGetTotalBenefit(BenefitType.EXTRA_SUIT_PROGRESS, out var effect, true) && effect is BenefitEffect benefit ? benefit.countVal : 0;
        GoalReport.ForEach<GoalClearSuitData, GoalClearSuitSyncData>((_, record) =>
            record.AddProgress(cleared.GetNumClearedForSuit((Suit)record.suit.Data) + extra, false, false));
    }
}

public sealed class GoalClearSuitSyncData : GoalTimedSyncData
{
    public SyncPrimitiveData<int> suit = new();

    public override Type GetStaticDataType() => typeof(GoalClearSuitData);

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        if (goalData is GoalClearSuitData { suitValues: { Length: > 0 } suits })
            suit.Data = (int)suits[Chance.Range(0, suits.Length)];
    }
}
