using System.Globalization;

/// <summary>What some places pay. The row of the player's club tells how far it is from the next better prize.</summary>
public class ClubRewardItemController : Component
{
    public Label? rank;
    public Label? amount;
    public Image? icon;
    public Sprite? gemIcon;
    public Label? toNextTierText;
    public GameObject? clubGrp;
    public GameObject? outOfRangeGrp;
    public GameObject? myRankFrame;

    /// <param name="place">The one of the player's club.</param>
    public void Initialize(TopClubRewardTier tier, IRewardItem reward, int place, bool isTopTier)
    {
        rank!.Text = $"{Text.Inst.TranslateIfContains("rank")} {tier.minRank}" + (tier.minRank == tier.maxRank ? "" : $" - {tier.maxRank}");
        amount!.Text = reward.GetAmount().ToString("N0", CultureInfo.CurrentCulture);
        if (reward.GetRewardType() == RewardType.GEM)
            icon!.Sprite = gemIcon;
        if (place < tier.minRank || place > tier.maxRank)
            return;
        var missing = place - tier.minRank + 1;
        var key = isTopTier ? "label_my_club_ranking_top" : missing == 1 ? "label_my_club_ranking_info_sin" : "label_my_club_ranking_info";
        Mark(string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(key), missing));
    }

    /// <summary>For a club whose place pays nothing.</summary>
    public void InitializeOutOfRangeItem()
    {
        clubGrp!.SetActive(false);
        outOfRangeGrp!.SetActive(true);
        Mark(Text.Inst.TranslateIfContains("label_my_club_ranking_bot"));
    }

    private void Mark(string words)
    {
        myRankFrame!.SetActive(true);
        toNextTierText!.Text = words;
    }
}
