public interface IVexoMenuService
{
    IVexoMenuUIController? GetVexoMenuUIController();

    void SpawnVexoMenu(PlayerProfileShowCfg? showCfg, PlayerProfileSource source);
}

/// <summary>The menu, which is the player's profile too.</summary>
public interface IVexoMenuUIController
{
    void Show();

    void Hide();

    CoroutineHandle? WaitShow();

    CoroutineHandle? WaitHide();

    PlayerProfileShowCfg? profileShowCfg { get; set; }

    void RefreshButtons();

    bool IsShowing { get; }

    CoroutineHandle? OnPlayerNameEditButtonClicked();
}
