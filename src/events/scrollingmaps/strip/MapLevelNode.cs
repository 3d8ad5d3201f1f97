using System.Collections;

namespace GenericScrollableBackground;

/// <summary>A level on a map that scrolls. What it looks like follows from how far the player has come there.</summary>
public abstract class MapLevelNode : MokuLevelNodeBase, IStripNode
{
    protected const int UNINITIALIZED_LEVEL_INT = -1;

    public int LevelIndex { get; private set; } = UNINITIALIZED_LEVEL_INT;

    public override int LevelNum => m_LevelNum;

    public override int LevelNumForFacebookScore => -1;

    protected abstract IStripScreen? Screen { get; }

    /// <summary>The level that the player plays next.</summary>
    protected abstract int ProgressingLevelIndex { get; }

    protected abstract HOKU.Topic LoggingTopic { get; }

    /// <summary>The game is on this map, and not on another screen.</summary>
    protected abstract bool IsMapOpen { get; }

    /// <summary>Only levels say where the marker stands.</summary>
    protected virtual bool CarriesMarker => true;

    public static void UpdateMokuLevelMarker(IStripNode node, IStripScreen? screen)
    {
        if (screen?.PlayerLevelMarker is not { } marker)
            return;
        if (marker.InitialIndex == node.LevelIndex)
            screen.SetPlayerMarkerInitialNode(node);
        if (marker.TargetIndex == node.LevelIndex)
            screen.SetPlayerMarkerTargetNode(node);
    }

    public virtual void InitLevelInfo(int levelIndex) => (LevelIndex, m_LevelNum) = (levelIndex, levelIndex + 1);

    public override bool IsInProgress() => LevelIndex >= 0 && LevelIndex == ProgressingLevelIndex;

    public override bool IsUnlocked() => LevelIndex >= 0 && LevelIndex <= ProgressingLevelIndex;

    /// <summary>A new node waits for its level.</summary>
    public override void Init()
    {
        theAnimator = theAnimator.OrNull() ?? GetComponent<Animator>();
        if (LevelIndex != UNINITIALIZED_LEVEL_INT)
            Refresh();
    }

    public override void UpdateUnlockedNode()
    {
        SetTappable(true);
        if (CarriesMarker)
            UpdateMokuLevelMarker(this, Screen);
        UpdateLevelNodeShowState();
    }

    public override void UpdateLevelNodeShowState()
    {
        if (IsInProgress())
            ShowStateIsProgressing();
        else
        {
            nodeObjForNewIntroIslands.SetActiveIfThere(false);
            nodeObj.SetActiveIfThere(true);
            ShowStateIsUnlocked();
        }
    }

    public virtual bool IsClickAllowed()
    {
        if (IsUnlocked() && IsMapOpen)
            return Screen?.IsShowFlowFinished == true;
        HOKU.Error("IsClickAllowed() - IsUnlocked() = info1 && gameStateMachine.GetState() = info2", LoggingTopic, $"{IsUnlocked()}",
            $"{Services.Of<IGameStateMachine>().GetState()}");
        return false;
    }

    /// <summary>A tap may come while the game goes to another screen or comes from one.</summary>
    public sealed override CoroutineHandle? OnClick()
    {
        if (!IsMapOpen)
            return null;
        if (IsClickAllowed())
            return OnAllowedClick();
        if (IsUnlocked())
            Screen?.KeepTouch(this);
        return null;
    }

    protected virtual CoroutineHandle? OnAllowedClick()
    {
        if (!IsInProgress())
        {
            Play(animatorController_old, Tapped);
            Services.Of<IJukeboxWrapper>().PlaySFX("SFX_ButtonConfirm", 1);
        }
        return Screen?.LevelNodeClicked(this);
    }

    public override void OnMokuJumpFromMe()
    {
        if (!IsInProgress())
            PlayOldControllerAnimation(Idle, true);
    }

    public override void OnMokuJumpOnMe()
    {
        if (IsInProgress())
            return;
        Play(animatorController_old, MarkerMoves);
        if (Screen is { IsShowFlowFinished: true } screen)
            screen.SetPlayerMarkerTargetNode(this);
    }

    protected void ShowStateIsProgressing()
    {
        Play(animatorController_new, InProgress);
        SetText(levelText, LevelNumAsString);
    }

    protected void ShowStateIsUnlocked() => ShowLevelInfo(Idle);

    protected void ShowStateIsLocked() => ShowLevelInfo(Played);

    protected override IEnumerator DoPlayUnlockAnimation()
    {
        yield return null;
    }

    private void ShowLevelInfo(string state)
    {
        SetText(levelText, LevelNumAsString);
        RefreshGoldenStars();
        RefreshRedStars();
        PlayOldControllerAnimation(state, true);
    }
}
