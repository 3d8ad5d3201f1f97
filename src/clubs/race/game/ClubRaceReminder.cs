/// <summary>Tells during a game for the club's ship what counts.</summary>
public sealed class ClubRaceReminder : TablePart
{
    public override void Begin()
    {
        if (GameType == LorvaneActiveGameInfo.LorvaneGameType.ClubRace)
            HudBottomController.Inst!.ShowClubRaceReminder();
    }

    public override void End()
    {
        if (GameType == LorvaneActiveGameInfo.LorvaneGameType.ClubRace)
            HudBottomController.Inst!.HideClubRaceReminder();
    }
}
