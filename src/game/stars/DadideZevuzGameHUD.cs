/// <summary>The HUD of the streak mania, whose score stands where the stars are in other games.</summary>
public class DadideZevuzGameHUD(Lorvane lorvane, IDadideZevuzInGameHudController hudController, SpecialGamesManager? specialGamesManager)
    : SpecialGamesHud(lorvane, hudController, specialGamesManager)
{
    protected override SpecialGamesType GameType => SpecialGamesType.DadideZevuz;
}
