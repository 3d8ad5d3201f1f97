using static GameStateMachine;

/// <summary>A game for shovels leads to the dig, or to the lobby while members still qualify.</summary>
public sealed class ClubCompetitionGame : GameKind
{
    public override bool ShowsProgress => false;

    public override Exit AfterResults(Ending ending) => Services.Of<IClubCompetitionUIManager>().CurrentClubCompetitionStatus() switch
    {
        ClubCompetitionStatus.ACTIVE when !ending.IsClosed && ending.HasStar => new Exit(State.ClubCompetitionPlayfield, null, static () =>
        {
            TransitionManager.TransitionOut(0);
            ClubCompetitionPlayfieldView.Inst.OrNull()?.SetPlayfieldState(ClubCompetitionPlayfieldController.PlayfieldState.Play);
        }),
        ClubCompetitionStatus.QUALIFICATION => new Exit(State.ClubCompetitionLobby, null, static () =>
        {
            TransitionManager.TransitionOut(0);
            ClubCompetitionLobbyView.Inst.OrNull()?.ShowMemberQualifiedBanner();
        }),
        _ => new Exit(State.ClubCompetitionLobby),
    };
}
