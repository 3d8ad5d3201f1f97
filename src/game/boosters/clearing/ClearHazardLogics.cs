using System.Collections;
using static PowerUp;

public class ClearDynamiteHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService)
    : ClearHazardLogic(boosterActivation, lastGameHazardDataService, hazardFlyingService, updateMgrService)
{
    public override string InputSource => "DoDynamiteDefuser";

    public override string LevelEventAction => "DynamiteDiffuser";

    public override string HugeWinBannerTextKey => "bomb_defuser_event";

    public override PowerUpType PowerUpType => PowerUpType.DynamiteDiffuser;

    public override bool WaitToShowEndGameButtonAfterClear => false;

    public override bool DoesClearCard => true;

    public override bool CallsCheckClearable => true;

    public override float AdditionalWaitTimeAfterPlayableTimerResumed => 0;
}

public class ClearIceHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService)
    : ClearHazardLogic(boosterActivation, lastGameHazardDataService, hazardFlyingService, updateMgrService)
{
    public override string InputSource => "DoASongOfIceAndFire";

    public override string LevelEventAction => "ASongOfIceAndFire";

    public override string HugeWinBannerTextKey => "defroster_event";

    public override PowerUpType PowerUpType => PowerUpType.ASongOfIceAndFire;

    public override bool WaitToShowEndGameButtonAfterClear => true;

    public override bool DoesClearCard => false;

    public override bool CallsCheckClearable => true;

    public override float AdditionalWaitTimeAfterPlayableTimerResumed => 0;
}

public class ClearWaveHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService)
    : ClearHazardLogic(boosterActivation, lastGameHazardDataService, hazardFlyingService, updateMgrService)
{
    public override string InputSource => "DoWaveBreaker";

    public override string LevelEventAction => "WaveBreaker";

    public override string HugeWinBannerTextKey => "wave_breaker_event";

    public override PowerUpType PowerUpType => PowerUpType.WaveBreaker;

    public override bool WaitToShowEndGameButtonAfterClear => true;

    public override bool DoesClearCard => true;

    public override bool CallsCheckClearable => true;

    public override float AdditionalWaitTimeAfterPlayableTimerResumed => 0;

    public override void AboutToClearHazard(Card card) => boosterActivation.EmitSplash(card);
}

/// <summary>Takes the trap off its card, which stays.</summary>
public class ClearTrapHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService)
    : ClearHazardLogic(boosterActivation, lastGameHazardDataService, hazardFlyingService, updateMgrService)
{
    public override string InputSource => "DoTrapTorch";

    public override string LevelEventAction => "TouristMap";

    public override string HugeWinBannerTextKey => "trap_torch_event";

    public override PowerUpType PowerUpType => PowerUpType.TouristMap;

    public override bool WaitToShowEndGameButtonAfterClear => false;

    public override bool DoesClearCard => false;

    public override bool CallsCheckClearable => false;

    public override float AdditionalWaitTimeAfterPlayableTimerResumed => 0;

    public override void AboutToClearHazardWithBooster(Card card) => hazardFlyingService.OnPfCardHitButNotCleared(card);

    public override IEnumerator RemoveHazardWithoutClearingCard(Card card)
    {
        yield return card.RemoveHazard_Trap();
    }
}

/// <summary>The shark leaps off the table, to either side, unless a volcano was faster than the hook.</summary>
public class ClearSharkHazardLogic(ILorvaneBoosterActivation boosterActivation, ILastGameHazardDataService lastGameHazardDataService,
    IHazardFlyingService hazardFlyingService, IUpdateMgrService updateMgrService)
    : ClearHazardLogic(boosterActivation, lastGameHazardDataService, hazardFlyingService, updateMgrService)
{
    public const float PEAK_TIME = 1;
    public const float MOVE_SPEED = 1;
    public const float MOVE_Z_MOD = -0.75f;
    public const float MOVE_Y_MOD = 1.5f;

    public override string InputSource => "DoSharkHook";

    public override string LevelEventAction => "Hook";

    public override string HugeWinBannerTextKey => "shark_hook_event";

    public override PowerUpType PowerUpType => PowerUpType.Hook;

    public override bool WaitToShowEndGameButtonAfterClear => false;

    public override bool DoesClearCard => false;

    public override bool CallsCheckClearable => false;

    public override float AdditionalWaitTimeAfterPlayableTimerResumed => 0.2f;

    public override void AfterDelayForClear(Card card)
    {
        if (!boosterActivation.IsOnTable(card))
            return;
        card.PlayPeakToWasteAnim(PEAK_TIME, true);
        boosterActivation.MoveCardAsync(card, new Vector3(Chance.Value < 0.5f ? -10 : 10, 3, 0), MOVE_SPEED, MOVE_Z_MOD, MOVE_Y_MOD, 0, true, false);
    }

    public override IEnumerator AfterAdditionalWaitTimeAfterPlayableTimerResumed(Card card)
    {
        if (!boosterActivation.IsOnTable(card))
            yield break;
        boosterActivation.FlipOpenCoveredCards(card);
        boosterActivation.RemoveCardFromMyPlayField(card);
        yield return boosterActivation.UpdateMagicEyeForSharkHazard();
    }
}
