/*
 * Puts the picture for the coming game on the pre-game screen and introduces shield and attack
 * games the first time. Initialize reads the kind from the game mode and calls ShowPicture, which
 * shows a view it already has or loads one into its slot. Loaded views are kept by kind in the
 * views dictionary. Disable hides them for later use, and only destroying this component unloads
 * them.
 */
using static LorvaneActiveGameInfo;

/// <summary>What the screen before a game for the race says about it, one picture for each kind of game.</summary>
public class PreGameClubRaceView : Component, IPreGameGameModeView
{
    public PrefabInstance? travelViewPrefabInstance;
    public PrefabInstance? shieldViewPrefabInstance;
    public PrefabInstance? attackViewPrefabInstance;
    public PrefabInstance? repairViewPrefabInstance;

    /// <summary>
    /// An entry can outlive its view, so each use checks Exists first.
    /// </summary>
    private readonly Dictionary<LorvaneGameSubType, IClubRacePreGameHUDView> views = [];

    public void Initialize()
    {
        if (PiggyBankHUDIconView.Inst is { } piggyBank && piggyBank.Exists() && piggyBank.IsShowing)
            piggyBank.HideView();
        var kind = Services.Of<IGameModeManager>().GetGameSubTypeFromGameMode();
        ShowPicture(kind);
        // Each introduction has a flag of its own, so having seen the one for shields doesn't
        // suppress the one for attacks.
        if (kind == LorvaneGameSubType.ClubRace_Shields && !FlagInventory.Inst.ClubRaceShieldGameFTUEShown)
            Introduce(FtueType.FTUE_CLUB_RACE_SHIELD_GAME, static () => FlagInventory.Inst.ClubRaceShieldGameFTUEShown = true);
        else if (kind == LorvaneGameSubType.ClubRace_Attack && !FlagInventory.Inst.ClubRaceAttackGameFTUEShown)
            Introduce(FtueType.FTUE_CLUB_RACE_ATTACK_GAME, static () => FlagInventory.Inst.ClubRaceAttackGameFTUEShown = true);
    }

    public void Disable()
    {
        foreach (var view in views.Values)
            if (view.Exists())
                view.Hide();
    }

    protected override void OnDestroyed()
    {
        foreach (var view in views.Values)
            if (view.Exists())
                view.UnloadInstance();
    }

    private static void Introduce(FtueType what, Action remember) => BottomHudFtueUIController.LoadAndCall(view =>
    {
        if (!view.Exists())
            return;
        view.InitializeFtueAndShow(what, true, null);
        // Remembered only once the introduction is really on its way; after a failed load the flag
        // stays unset and the next Initialize tries again.
        remember();
    }, true, true);

    private void ShowPicture(LorvaneGameSubType kind)
    {
        // A view that has been destroyed is not shown but loaded again, and Keep then replaces the
        // old entry.
        if (views.TryGetValue(kind, out var known) && known.Exists())
        {
            known.Show();
            return;
        }
        switch (kind)
        {
            case LorvaneGameSubType.ClubRace_Travel:
                ClubRacePreGameHUDTravelView.LoadAndCall(travelViewPrefabInstance, Keep, false, true);
                break;
            case LorvaneGameSubType.ClubRace_Shields:
                ClubRacePreGameHUDShieldsView.LoadAndCall(shieldViewPrefabInstance, Keep, false, true);
                break;
            case LorvaneGameSubType.ClubRace_Attack:
                ClubRacePreGameHUDAttackView.LoadAndCall(attackViewPrefabInstance, Keep, false, true);
                break;
            case LorvaneGameSubType.ClubRace_Repair:
                ClubRacePreGameHUDRepairView.LoadAndCall(repairViewPrefabInstance, Keep, false, true);
                break;
            default:
                // Kinds without a picture here, such as qualifying, end in a warning and show
                // nothing.
                HOKU.Warn($"Unable to find HUD View for GameSubType {kind}", HOKU.Topic.CLUB_RACE);
                break;
        }

        void Keep(IClubRacePreGameHUDView? view)
        {
            // The load may finish later, so the view is filed under the kind it was asked for, and
            // shown only now.
            if (view.Exists())
                (views[kind] = view).Show();
        }
    }
}
