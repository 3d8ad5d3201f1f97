using System.Globalization;

/// <summary>What a place of the field has brought, and where the club stands with it.</summary>
public class ClubCompetitionGoldBarSeqenceView : UIBaseController
{
    public ClubCompetitionClubRankView? clubRankView;
    public Label? counter;

    protected override string BackButtonContext => "club_competition_gold";

    public void Show(List<ClubCompetitionClubModel> clubs, int goldbars)
    {
        Show();
        counter!.Text = "+" + goldbars.ToString(CultureInfo.InvariantCulture);
        clubRankView!.SetClubs(clubs);
    }
}
