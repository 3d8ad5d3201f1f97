/// <summary>Stands in where there is no meter, so that counts and bonuses go on.</summary>
public class StreakMeterHUDv1bNoop : IStreakMeterHUD
{
    public void ChangeStarsToShovel()
    {
    }

    public void EnsureGoldStarsAreStars()
    {
    }

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void PlayStreakOneAnim()
    {
    }

    public void PlayStreakTwoAnim()
    {
    }

    public void PlayStreakStarAnim()
    {
    }

    public void SetProgress(float progress)
    {
    }

    public void ClearStarAchieved()
    {
    }

    public void PlayAnimationOnStreakMeter(string anim)
    {
    }

    public void PlayAnimationOnSocket(int socketIndex, string anim)
    {
    }

    public Transform? StreakOneRoot_Transform() => null;

    public Transform? StreakTwoRoot_Transform() => null;

    public Transform? StreakStarRoot_Transform() => null;

    public void ShowBackgroundTierWood()
    {
    }

    public void ShowBackgroundFriendChallenge()
    {
    }

    public void ShowBackgroundColorClubCompetition()
    {
    }

    public void ShowBackgroundVidoruvurevBoss()
    {
    }
}
