/// <summary>The prize that the balloon had reached.</summary>
public sealed class BetUpV2LeftPrizes(IBetUpService betUp) : ILeftPrizes
{
    public LeftPrize? Next => betUp.GetBetUpV2() is { } balloon && balloon.GetPrizeOfPastEvent() is { } prize
        ? new(prize is BetupV2AnimalReward ? "betupv2_animal_sanctuary_title" : "betupv2_title", prize.rewardId, "betupv2", balloon.LastSeenEventId,
            balloon.NotePrizeOfPastEventPaid) : null;
}
