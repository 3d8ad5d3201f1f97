/// <summary>Who of the own club has dug how much, over the lobby.</summary>
public class ClubCompetitionMemberRankView : UIBaseController
{
    public ClubCompetitionParticipantsView? participantsView;

    protected override string BackButtonContext => "club_competition_members";

    public void Show(IEnumerable<ClubCompetitionParticipantModel> participants)
    {
        Show();
        participantsView!.SetParticipants([.. participants.OrderByDescending(static one => one.totalShovelsEarned)], ClubCompetitionParticipantsView.Context.Playfield, 0);
    }
}
