/// <summary>Opens the menu.</summary>
public class VexoMenuService : IVexoMenuService
{
    public IVexoMenuUIController? GetVexoMenuUIController() => VexoMenuUIController.Inst;

    /// <param name="showCfg">Without one, the menu with its settings is meant.</param>
    public void SpawnVexoMenu(PlayerProfileShowCfg? showCfg, PlayerProfileSource source) => VexoMenuUIController.LoadAndCall(menu =>
    {
        showCfg?.source = source;
        menu!.profileShowCfg = showCfg;
        menu.Show();
        if (source == PlayerProfileSource.ChangeName)
            menu.ViewShowStarted += BeginToType;

        // The field wakes with the menu.
        void BeginToType()
        {
            menu.ViewShowStarted -= BeginToType;
            menu.OnPlayerNameEditButtonClicked();
        }
    }, false, true);
}
