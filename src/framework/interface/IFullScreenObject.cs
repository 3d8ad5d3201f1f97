/// <summary>A screen that covers the whole game, as the manager of such screens sees it.</summary>
public interface IFullScreenObject
{
    string ScreenKey { get; }

    bool IsShowing();

    void Hide();

    void RemovedFromCurrentlyHiddenList();

    CoroutineHandle? Show(string? previousScreenKey, object? showCfgForScreenUnderneath);
}
