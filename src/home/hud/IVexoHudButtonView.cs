public interface IVexoHudButtonView
{
    void ToggleHudVisibility(bool isVisible);

    long CurrentlyDisplayedCoins { get; }

    void TryShow();

    void Show(Dispatcher? sender);

    bool IsShowing { get; }

    IBadgeNotificationController? GetVexoButtonBadgeNotificationController();
}
