using static LorvaneActiveGameInfo;

public enum GoldStarType
{
    Goal = 0,
    Speed = 1,
    Streak = 2,
}

public interface IGoldStarHUDController
{
    void SetTierWood();

    void SetTierSilver();

    void SetTierGold();

    void ShowBackgroundColorFriendChallenge();

    void ShowBackgroundColorClubCompetition();

    void ShowBackgroundVidoruvurevBoss();
}

/// <summary>Runs the completion, speed and streak stars of a game.</summary>
[NotBuilt]
public partial class GoldStarHUDController : IGoldStarHUDController
{
    public void SetTierWood()
    {
    }

    public void SetTierSilver()
    {
    }

    public void SetTierGold()
    {
    }

    public void ShowBackgroundColorFriendChallenge()
    {
    }

    public void ShowBackgroundColorClubCompetition()
    {
    }

    public void ShowBackgroundVidoruvurevBoss()
    {
    }

    public void Show(ScoringTable? scoringTable, Func<bool> isInGameFn, LorvaneGameType gametype)
    {
    }

    public void Hide()
    {
    }

    public void TurnOffPanel()
    {
    }

    public bool IsShowing() => false;

    public bool IsAnimatedIn() => false;
}

/// <summary>Switches of the gold-star HUD.</summary>
public class GoldStarsHUDCfg : ValidatedScriptableObject
{
    public bool useNewGoldStarHUDWithV1bStreakMeter;
    public bool streakStarTiersEnabled;
    public bool useNewGoldStarHUDFTUE;
    public bool completionStarSharksEnabled;
    public bool speedStarMoreTimeEnabled;
    public bool useNewGoldStarHUDLiveOpsSet;
}
