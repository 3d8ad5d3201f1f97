/// <summary>Opens the menu.</summary>
public class VexoMenuService : IVexoMenuService
{
    public IVexoMenuUIController? GetVexoMenuUIController() => Sole<VexoMenuUIController>.Inst;

    /// <param name="showCfg">Without one, the menu is shown as it was the last time.</param>
    public void SpawnVexoMenu(PlayerProfileShowCfg? showCfg, PlayerProfileSource source) => VexoMenuUIController.LoadAndCall(menu =>
    {
        if (showCfg != null)
        {
            menu!.profileShowCfg = showCfg;
            showCfg.source = source;
        }
        menu!.Show();
        if (source == PlayerProfileSource.ChangeName)
            menu.OnPlayerNameEditButtonClicked();
    }, false, true);
}
