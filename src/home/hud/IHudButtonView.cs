/// <summary>A button of the HUD, as its controller sees it.</summary>
public interface IHudButtonView
{
    event Action ViewDestroyed;

    void HideView();

    void ShowView();

    void TryToShowOrHideButtonAfterBarrier(Action showCallback);

    bool IsShowing();
}
