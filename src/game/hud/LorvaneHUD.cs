/*
 * Keeps the visible state of the in-game HUD and passes end-of-game and booster requests on to the
 * bottom bar and the game. Show and Hide run as real-time sequences that wait for each other
 * through shared flags, so a call made in the middle of the opposite change takes effect after it.
 * The end-game button has its own pair of delayed sequences, which look at the bottom bar's state.
 * On its first step the component sets up the boosters from the current playfield data.
 */
using System.Collections;

/// <summary>The root of the HUD during a game.</summary>
public class LorvaneHUD : Component
{
    private const float EndGameDelay = 0.25f;

    /// <summary>
    /// The state asked for last. It changes at the start of a show or hide, while mShowing and
    /// mHiding mark the frame in which the change is under way.
    /// </summary>
    private bool mVisible;
    private bool mShowing;
    private bool mHiding;

    public static LorvaneHUD? Inst { get; protected set; }

    private static HudBottomController? Bar => HudBottomController.Inst.OrNull();

    /// <summary>The stock is empty: the player may end the game, or buy more cards.</summary>
    public CoroutineHandle ShowEndGameButton(bool areMoreCardsDisabledOnEndGame)
    {
        return Run(Show());

        IEnumerator Show()
        {
            // Ends when there is no bar as well as when its group is already showing, since a null
            // bar does not match the inner pattern either.
            if (Bar is not { IsShowing: false })
                yield break;
            yield return EndGameDelay;
            // Bar is read again because the bar may have been destroyed during the delay.
            Bar?.ShowGameOverGroup(areMoreCardsDisabledOnEndGame);
        }
    }

    public CoroutineHandle HideEndGameButton()
    {
        return Run(Hide());

        static IEnumerator Hide()
        {
            yield return EndGameDelay;
            // Checked after the delay, unlike in ShowEndGameButton, so a group that appeared in
            // the meantime is hidden too.
            if (Bar is { IsShowing: true } bar)
                bar.HideGameOverGroup();
        }
    }

    public void SetInGameBoosters(PlayfieldData levelData, bool isBoosterHudDisabled)
    {
        var onboarding = LorvaneOnboardingConfig.Inst;
        // A missing onboarding config gives null, which is not true, so it counts as boosters not
        // allowed.
        if (isBoosterHudDisabled || onboarding?.CanShowBoosters() != true || Lorvane.Inst is not { isPlayingGame: true } game)
            return;
        // Tutorial levels get no boosters unless the onboarding config bypasses that check; other
        // levels need no bypass.
        if (!game.IsTutorialLevels() || onboarding.CanBypassNewOnboardingTutorialLevelCheck())
            game.ShowInGameBoosters(levelData);
    }

    public CoroutineHandle Show()
    {
        return Run(DoShow());

        IEnumerator DoShow()
        {
            // Lets a running hide finish first. Without the wait both flags could be set at once.
            while (mHiding)
                yield return null;
            // A second Show finds the HUD visible and ends without touching the flags.
            if (mVisible)
                yield break;
            mVisible = mShowing = true;
            yield return null;
            mShowing = false;
        }
    }

    public CoroutineHandle Hide()
    {
        return Run(DoHide());

        IEnumerator DoHide()
        {
            while (mShowing)
                yield return null;
            if (!mVisible)
                yield break;
            (mVisible, mHiding) = (false, true);
            yield return null;
            mHiding = false;
        }
    }

    /// <summary>
    /// Skips the sequence and its waiting: a Show that is under way still clears mShowing on its
    /// next frame, but the HUD counts as hidden.
    /// </summary>
    public void ImmediateHide() => mVisible = false;

    protected override void OnCreated()
    {
        // The first living instance keeps the role; a later one does not replace it.
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnFirstStep()
    {
        if (Lorvane.Inst is not { } game || !game.Exists())
            HOKU.Error("Failed to set in game boosters. Lorvane.Inst is null.", HOKU.Topic.HUD);
        else if (game.GetCurrentPlayfieldData() is not { } level)
            HOKU.Error("Failed to set in game boosters. Playfield data is null.", HOKU.Topic.HUD);
        else
            SetInGameBoosters(level, false);
    }

    protected override void OnDestroyed()
    {
        // A duplicate that is destroyed must not clear the reference to the instance in use.
        if (Inst == this)
            Inst = null;
    }

    private static CoroutineHandle Run(IEnumerator sequence) => UpdateMgr.Inst.StartSequence(sequence, SequenceType.RealTime);
}
