/// <summary>Moku on the club's green. While clubs dig for gems, he does what the player could do.</summary>
public class ClubCompetitionMokuController : Component
{
    private const string Waiting = "ClubV2_moku_digging_waiting", Digging = "ClubV2_moku_digging", Sitting = "ClubV2_moku_digging_sitting",
        Dancing = "ClubV2_moku_digging_dance";

    public Animator? anim;

    private IClubCompetitionUIManager competition = null!;

    protected override void OnEnabled()
    {
        competition = Services.Of<IClubCompetitionUIManager>();
        competition.OnClubCompetitionUpdated += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => competition.OnClubCompetitionUpdated -= Refresh;

    private void Refresh()
    {
        var state = ChooseState();
        anim!.GameObject.SetActive(state != null);
        if (state != null)
            AnimatorHelper.PlayAnimation(anim, state);
    }

    private string? ChooseState()
    {
        var (club, isIn) = (competition.GetClubStatus(), competition.MemberQualifiedForCurrentEvent());
        return competition.CurrentClubCompetitionStatus() switch
        {
            ClubCompetitionStatus.QUALIFICATION => Waiting,
            ClubCompetitionStatus.ACTIVE when isIn && club == ClubCompetitionClubStatus.QUALIFIED => competition.AllowedToPlay() ? Digging : Sitting,
            ClubCompetitionStatus.EVENT_RESULTS when isIn && club is ClubCompetitionClubStatus.QUALIFIED or ClubCompetitionClubStatus.RESULTS
                && competition.CanCollectReward() == true => Dancing,
            _ => null,
        };
    }
}
