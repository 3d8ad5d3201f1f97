/// <summary>For the manager.</summary>
public interface IKangarooCardView
{
    void Hide();

    void Show(Transform parent, Vector3 position);
}

/// <summary>
/// KangarooCardAnimCallbackHandler makes these two calls when the animator's events reach it.
/// </summary>
public interface IKangarooCardView_ForAnimCallbackHandler
{
    void OnPunchHit();

    void OnPunchAnimationFinished();
}

/// <summary>
/// A controller that holds the view by this type reaches only its dividers, sound, meter and
/// animation states; showing, hiding and the punch events belong to the two types above.
/// </summary>
public interface IKangarooCardView_ForController
{
    float DividerParentWidth { get; }

    void CreateDivider(float anchorPositionX);

    void DestroyAnyDividers();

    void PlayPunchHitSound();

    void SetCardIdle();

    void SetCardReadyDisabled();

    void SetCardReadyDisabledIdle();

    void SetCardReadyEnabled();

    void SetCardReadyEnabledIdle();

    void SetKangarooHide();

    void SetKangarooPunch();

    void SetProgressMeterFillPercent(float percent);

    void SetScaleOfBoxingGlove(int progressRemaining);

    void SetColorValueOfBoxingGlove(int progressRemaining);
}
