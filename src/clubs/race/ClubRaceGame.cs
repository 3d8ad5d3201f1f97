using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>A game for the club's ship leads to its film if it has changed something, else back to the race.</summary>
public sealed class ClubRaceGame : GameKind
{
    public override bool ShowsProgress => SubType == LorvaneGameSubType.None;

    private static LorvaneGameSubType SubType => Services.Of<IGameModeManager>().GetGameSubTypeFromGameMode();

    public override Exit? AfterResults(Ending ending) => SubType == LorvaneGameSubType.None ? null
        : new Exit(SubType != LorvaneGameSubType.ClubRace_Qualify && Services.Of<IClubRaceSolitaireGameUIManager>().GetParticipant() is { } racer
            && racer.lastGameDefensePointsTotal + racer.lastGameTravelPointsTotal + racer.lastGameRepairPointsTotal + racer.lastGameAttackPointsTotal > 0
                ? State.ClubRaceCutscene
                : State.ClubRaceMain);
}
