using System.Collections;

/// <summary>A button beside the waste pile that moves a card between it and a second place.</summary>
public abstract class WasteButton : Component
{
    private const float EffectDelay = 0.5f;

    public BetterButton? btn;
    public Animator? animator;

    [OptionalReference]
    public ParticleSystem? ps;

    /// <summary>The move that the last tap started.</summary>
    private CoroutineHandle? move;

    protected abstract string AnalyticsAction { get; }

    protected abstract BenefitType Benefit { get; }

    public virtual void Show(Vector3 holdPilePos)
    {
        Lorvane.Inst!.StandBesideWaste(Transform, holdPilePos);
        btn?.Interactable = true;
        animator?.Play("holdCard_show");
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "show",
            BenefitManager.Inst.TryGetTotalBenefit(Benefit, out var benefit, false) ? benefit.BenefitId : "");
    }

    public void Hide()
    {
        btn?.Interactable = false;
        animator?.Play("holdCard_hide");
    }

    public void PlayFX()
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoPlay());

        IEnumerator DoPlay()
        {
            if (!ps.Exists())
                yield break;
            yield return EffectDelay;
            ps.Play();
            PlayPlaceSound();
        }
    }

    protected override void OnFirstStep() => Hide();

    /// <summary>A tap during the last move, or while the game takes none, only sounds.</summary>
    protected void Tap(Func<Lorvane, CoroutineHandle?> start, LevelEventParams report)
    {
        PlayPlaceSound();
        if (move is { IsDone: false } || Lorvane.Inst is not { isPlayingGame: true, isGamePaused: false } game || !game.ShouldCheckInput())
            return;
        move = start(game);
        LevelAnalyticHelper.SendEventForParams(report);
    }

    private static void PlayPlaceSound() => Services.Of<IJukeboxWrapper>().PlaySFX("SFX_cardPlace");
}
