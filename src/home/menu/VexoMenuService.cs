/// <summary>Opens the menu, in the variant that goes with the players' profiles.</summary>
public class VexoMenuService(IPlayerProfile_CfgDB_Wrapper profiles) : IVexoMenuService
{
    public IVexoMenuUIController? GetVexoMenuUIController() =>
        profiles.V2FeatureEnabled() ? VexoMenuUIV2Controller.Inst.OrNull() : VexoMenuUIController.Inst.OrNull();

    /// <param name="showCfg">Without one, the menu is shown as it was the last time.</param>
    public void SpawnVexoMenu(PlayerProfileShowCfg? showCfg, PlayerProfileSource source)
    {
        if (profiles.V2FeatureEnabled())
            VexoMenuUIV2Controller.LoadAndCall(Show, false, true);
        else
            VexoMenuUIController.LoadAndCall(Show, false, true);

        void Show(IVexoMenuUIController? menu)
        {
            if (menu == null)
                return;
            if (showCfg != null)
            {
                menu.profileShowCfg = showCfg;
                showCfg.source = source;
            }
            menu.Show();
            if (source == PlayerProfileSource.ChangeName)
                menu.OnPlayerNameEditButtonClicked();
        }
    }
}
