/// <summary>The HUD of the streak mania, whose score stands where the stars are in other games.</summary>
public class DadideZevuzGameHUD(Lorvane lorvane, IDadideZevuzInGameHudController hudController, SpecialGamesManager? specialGamesManager)
    : SpecialGamesHud(lorvane, hudController, specialGamesManager)
{
    protected override void CheckAndActivateTopHud() => Switch(true);

    protected override void DeactivateTopHud() => Switch(false);

    private void Switch(bool isOn)
    {
        if (Manager.Exists())
            Manager.ToggleTopHudScorePrefabInstanceObjForGameType(SpecialGamesType.DadideZevuz, isOn);
    }
}
