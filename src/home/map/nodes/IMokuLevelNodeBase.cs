/// <summary>A level on a map: on an island, at the end of the world, or on the way of an event.</summary>
public interface IMokuLevelNodeBase
{
    int LevelNum { get; }

    int LevelNumForFacebookScore { get; }

    string LevelNumAsString { get; }

    RectTransform GetRectTransform();

    void DisableAnimator();

    bool IsInProgress();

    CoroutineHandle? OnClick();

    void OnMokuJumpFromMe();

    void OnMokuJumpOnMe();

    void Refresh();

    CoroutineHandle? PlayUnlockAnimation();
}
