/// <summary>The club's shields, side by side.</summary>
public sealed class ClubRaceBoatPopupShieldsView : Component
{
    public ClubRaceBoatPopupShieldView shieldPrefab = null!;

    public void CreateShields(IEnumerable<ClubRaceClubShield> shields)
    {
        // Adds to what already hangs here, so ClearShields has to come between two fillings or the
        // shields would stand twice.
        foreach (var shield in shields)
        {
            var one = Instantiate(shieldPrefab, Transform, false);
            one.Init(shield);
            // Switched on only once it is filled, which also lets the template itself be inactive.
            one.GameObject.SetActive(true);
        }
    }

    public void ClearShields() => Transform.DestroyChildren();
}
