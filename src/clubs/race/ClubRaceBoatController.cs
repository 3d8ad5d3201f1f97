/// <summary>The club's outrigger by the beach, while clubs race: beached, under sail or wrecked, and Moku in it.</summary>
public class ClubRaceBoatController : Component
{
    private const string Beached = "ClubV2_outrigger_beached", Sailing = "ClubV2_outrigger_sailing", Wrecked = "ClubV2_outrigger_wrecked";

    public Animator? boatAnim;
    public Animator? mokuAnim;

    private IClubRaceDataService data = null!;

    protected override void OnEnabled()
    {
        data = Services.Of<IClubRaceDataService>();
        data.OnDataChanged += Refresh;
        Refresh(null);
    }

    protected override void OnDisabled() => data.OnDataChanged -= Refresh;

    private void Refresh(ClubRace? changed)
    {
        var (boat, sailor) = ChooseStates(Services.Of<IClubRaceSolitaireGameUIManager>());
        boatAnim!.GameObject.SetActive(boat != null);
        mokuAnim!.GameObject.SetActive(sailor != null);
        if (boat != null)
            AnimatorHelper.PlayAnimation(boatAnim, boat);
        if (sailor != null)
            AnimatorHelper.PlayAnimation(mokuAnim, sailor);
    }

    private static (string?, string?) ChooseStates(IClubRaceSolitaireGameUIManager race)
    {
        var member = race.GetPlayerQualificationState();
        if (!race.ThereIsACurrentRace() || member == ClubRacePlayerQualificationState.DIDNT_QUALIFY_IN_TIME)
            return (null, null);
        var isIn = member == ClubRacePlayerQualificationState.ALREADY_QUALIFIED && race.GetClubRaceClubState() == ClubRaceClubState.QUALIFIED;
        return race.GetClubRaceState() switch
        {
            ClubRaceState.QUALIFICATION or ClubRaceState.QUALIFICATION_END => (Beached, null),
            ClubRaceState.ACTIVE when isIn && race.GetMyClub()?.boatState == ClubRaceBoatState.DAMAGED => (Wrecked, "ClubV2_moku_sailing_wrecked"),
            ClubRaceState.ACTIVE when isIn => (Sailing, race.MaxPlaysReached() ? "ClubV2_moku_sailing_sleep" : "ClubV2_moku_sailing"),
            ClubRaceState.RESULTS when isIn => (Sailing, "ClubV2_moku_sailing_dance"),
            _ => (null, null),
        };
    }
}
