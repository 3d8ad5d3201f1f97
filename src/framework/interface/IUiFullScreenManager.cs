/// <summary>Hides what lies under a full screen, and brings it back.</summary>
public interface IUiFullScreenManager
{
    void RegisterFullScreen(IFullScreenObject fullScreen);

    void UnregisterFullScreen(IFullScreenObject fullScreen);

    void FullScreenFinishedShowing(string key);

    void RemoveFromCurrentlyHiddenList(string keyToRemove, string keyToReplace);

    void ClearCurrentlyHiddenScreens();

    bool IsScreenHidden(string key);

    CoroutineHandle? FullScreenDidStartHide(string screenAboutToHideKey, object? showCfgForScreenUnderneath);

    string GetHiddenScreensAsString();
}
