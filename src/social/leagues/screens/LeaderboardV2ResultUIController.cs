using System.Collections;
using System.Globalization;

/// <summary>What a league week has brought: the place, the red stars, and coins that count into the purse.</summary>
public class LeaderboardV2ResultUIController : Component
{
    private const float Duration = 0.75f;

    public Transform? badgeRoot;
    public GameObject? tokenBurstRoot;
    public Label? scoreText;
    public Label? rankText;
    public Label? rewardCoinText;
    public Label? totalCoinText;
    public Label? leagueNameText;
    public GameObject? redstarAnimator;
    public string redstar_loopStartSFX = "";
    public string redstar_loopEndSFX = "";
    public int redstar_loopFadeOutInSec;
    public string totalCoin_loopStartSFX = "";
    public string totalCoin_loopEndSFX = "";
    public int totalCoin_loopFadeOutInSec;

    private long score;
    private long prevCoin;
    private long rewardCoin;

    public void Initialize(long score, long rank, long prevCoin, long rewardCoin, string? leagueId)
    {
        (this.score, this.prevCoin, this.rewardCoin) = (score, prevCoin, rewardCoin);
        rankText!.Text = rank.ToString(CultureInfo.InvariantCulture);
        Write(rewardCoinText, rewardCoin);
        Write(totalCoinText, prevCoin);
        Write(scoreText, score);
        LeaderboardV2LeagueBadgeData.Show(leagueId, badgeRoot, leagueNameText);
    }

    public void AnimateTotalCoins()
    {
        tokenBurstRoot.OrNull()?.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, Count(totalCoinText, prevCoin, rewardCoin, (totalCoin_loopStartSFX, totalCoin_loopEndSFX, totalCoin_loopFadeOutInSec)));
    }

    public void AnimateRedStars()
    {
        redstarAnimator.OrNull()?.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, Count(scoreText, score, -score, (redstar_loopStartSFX, redstar_loopEndSFX, redstar_loopFadeOutInSec)));
    }

    /// <summary>Large amounts run in steps of ten, so that they can be read.</summary>
    private static IEnumerator Count(Label? label, long from, long change, (string Loop, string End, int Fade) sounds)
    {
        var jukebox = Jukebox.InstNoCreate;
        jukebox?.PlaySFX(sounds.Loop);
        for (var elapsed = 0f; elapsed < Duration; elapsed += Clock.Delta)
        {
            var value = from + (long)(elapsed / Duration * change);
            Write(label, Math.Abs(change) > 10 ? value / 10 * 10 : value);
            yield return null;
        }
        jukebox?.FadeOutSFX(sounds.Loop, sounds.Fade);
        jukebox?.PlaySFX(sounds.End);
        Write(label, from + change);
    }

    private static void Write(Label? label, long value) => label.OrNull()?.Text = value.Grouped();
}
