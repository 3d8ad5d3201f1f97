using System.Collections;

/// <summary>Explains the shrine, and tells what a drop has won.</summary>
public class TreasureShrineBoard : Component
{
    private const string Standing = "winnerBoard_idle";

    public Animator? boardAnimator;

    /// <summary>Holds the texts.</summary>
    public GameObject? boardText;
    public Label? boardUpperText;
    public Label? boardLowerText;
    public Label? winningsText;
    public TokenFlyOver? tokenFly;
    public float CYCLE_DELAY = 5;
    public float WIN_INFO_DURATION = 7;

    private readonly List<(string Upper, string Lower)> texts = [];
    private int textCycleIndex;
    private CoroutineHandle? textCycleCoro;

    public void DisplayBoard()
    {
        GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoDisplay());
    }

    public void RefreshText()
    {
        texts.Clear();
        texts.Add(("ts_how_to_play_top", "ts_how_to_play_bottom"));
        texts.Add(("ts_jackpot_bucket", "ts_jackpot_bucket_info"));
        if (TreasureShrineCfgDB.Inst.TREASURE_SHRINE_LIKE_ENABLED)
            texts.Add(("ts_congratulations", "ts_congratulations_info"));
    }

    public void CycleText()
    {
        StopCycling();
        textCycleCoro = UpdateMgr.Inst.StartSequence(GameObject, DoCycle());
    }

    /// <summary>It comes back with the next text.</summary>
    public void ClearBoard()
    {
        StopCycling();
        boardText!.SetActive(false);
        boardAnimator!.Play("winnerBoard_hide");
    }

    public void HideBoard()
    {
        ClearBoard();
        PlaySound("sfx_tShrine_info_board");
    }

    public IEnumerator DoShowWinInfo(RewardItem reward, Transform? coinMeter, Label? coinText)
    {
        StopCycling();
        Show("ts_youve_won", null, reward.DisplayText(useIcon: false, useItemName: true).Trim());
        if (reward.rewardType == RewardType.COIN)
            tokenFly!.Fly(coinMeter, coinText, true, null, false, false, null, null, null);
        else
            foreach (var cue in new[] { "sfx_tShrine_win_jackpot", "SFX_audienceApplause", "sfx_tShrine_mini_moku_awe" })
                PlaySound(cue);
        yield return WIN_INFO_DURATION;
        PlaySound("sfx_tShrine_end_game");
    }

    private static void PlaySound(string cue) => Jukebox.InstNoCreate?.PlaySFX(cue);

    private void StopCycling() => textCycleCoro?.StopIncludingAllWaitHandles();

    private void Show(string upper, string? lower, string? winnings)
    {
        if (!boardText!.ActiveSelf && !AnimatorHelper.IsAnimationStatePlaying(boardAnimator, Standing))
            boardAnimator!.Play("winnerBoard_show");
        boardText.SetActive(true);
        boardUpperText!.Text = Text.Inst.TranslateIfContains(upper);
        boardLowerText!.GameObject.SetActive(lower != null);
        winningsText!.GameObject.SetActive(winnings != null);
        winningsText.Text = winnings ?? "";
        if (lower != null)
            InlinePicText.DrawLocalizedText(boardLowerText, Text.Inst.TranslateIfContains(lower));
    }

    private IEnumerator DoDisplay()
    {
        boardText!.SetActive(false);
        RefreshText();
        boardAnimator!.Play("winnerBoard_show");
        PlaySound("sfx_tShrine_info_board");
        while (boardAnimator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(boardAnimator, Standing))
            yield return null;
        CycleText();
    }

    private IEnumerator DoCycle()
    {
        while (true)
        {
            var (upper, lower) = texts[textCycleIndex % texts.Count];
            Show(upper, lower, null);
            textCycleIndex = (textCycleIndex + 1) % texts.Count;
            yield return CYCLE_DELAY;
        }
    }
}
