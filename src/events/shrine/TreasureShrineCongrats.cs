using static TreasureShrineMachine;

/// <summary>Who won the jackpot last. Five likes for winners bring a medallion.</summary>
public class TreasureShrineCongrats : Component
{
    public float congratTextTransparency = 0.2f;
    public GameObject[] likeGroupObjs = [];
    public UserPortraitUIController? userPortrait;
    public ProgressMeterController? progressMeter;
    public Label? congratText;
    public Label? winnerNameText;
    public Label? rewardText;
    public Label? timeText;
    public BetterButton? likeBtn;
    public BetterButton? portraitBtn;
    public Animator? panelAnim;
    public TreasureShrineDropButton? dropBtn;

    /// <summary>The mark of each like is a copy of the first, on the way to the last.</summary>
    public RectTransform? meterTickStart;
    public RectTransform? meterTickEnd;

    private TreasureShrineWinnerModel? winner;
    private int ticks;

    private static TreasureShrineSyncData Likes => TreasureShrineSyncData.Inst;

    private static int Target => TreasureShrineCfgDB.Inst.Active.totalLikes;

    public void Show()
    {
        Initialize();
        panelAnim!.Play("previousWinner_show");
    }

    public void Hide() => panelAnim!.Play("previousWinner_hide");

    public void Initialize()
    {
        foreach (var part in likeGroupObjs)
            part.SetActive(TreasureShrineCfgDB.Inst.TREASURE_SHRINE_LIKE_ENABLED);
        if (Likes.likeProgress.Data >= Target)
            Likes.ResetLikeProgress();
        SetupLikeMeter(Likes.likeProgress.Data);
        SetLikeable(false);
        TreasureShrineNetwork.Inst.GetLastWinner((last, error) =>
        {
            if (!this.Exists())
                return;
            if (error != null)
                HOKU.Error("GetLastWinner received an error", HOKU.Topic.TREASURE_SHRINE, error.message);
            else if (last == null)
                HOKU.Error("GetLastWinner received a null winner model", HOKU.Topic.TREASURE_SHRINE);
            else
                Present(last);
        });
    }

    /// <summary>Wired to the buttons.</summary>
    public void OnClickLike()
    {
        SetLikeable(false);
        Likes.MarkLikedWinner(winner!.id);
        var before = Likes.likeProgress.Data;
        Likes.AddLikeProgress(1);
        var now = Likes.likeProgress.Data;
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "like_btn_clicked", Likes.GetLikeMeterInstance(), value_int: now);
        if (now < Target)
        {
            progressMeter!.AnimateProgressBar(now, Target, before, true, true);
            return;
        }
        panelAnim!.Play("winning");
        StoreInventory.Inst.ApplyMedallionDelta(1, "treasure_shrine_like", true);
        dropBtn!.RefreshDisplay(false);
        Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_mini_moku_awe");
        Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_win_normal");
        Likes.ResetLikeProgress();
        SetupLikeMeter(0);
    }

    /// <inheritdoc cref="OnClickLike"/>
    public void OnClickProfilePic()
    {
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "winner_portrait_clicked");
        if (winner == null)
            return;
        portraitBtn!.Interactable = false;
        PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(winner.GetFbId, winner.playerUUID, PlayerProfileSource.TreasureShrine), () => portraitBtn.Interactable = true);
    }

    private static bool IsMe(TreasureShrineWinnerModel winner)
    {
        var player = PlayerData.GetPlayerData();
        return IsSame(winner.GetFbId, player.facebookId) || IsSame(winner.playerUUID, player.userId);
    }

    private static bool IsSame(string? one, string? mine) => !string.IsNullOrEmpty(mine) && one == mine;

    private void Present(TreasureShrineWinnerModel last)
    {
        winner = last;
        var ago = CurrentTime.Now() - TimeUtils.GetDateTimeFromString(last.created, TimeUtils.DefaultTime.Min, TimeUtils.DefaultTimeZone.UTC);
        timeText!.Text = TimeUtils.GetTimeString_V2_Localized(ago < TimeSpan.Zero ? TimeSpan.Zero : ago);
        winnerNameText!.Text = !string.IsNullOrEmpty(last.GetPlayerName) ? last.GetPlayerName : IsMe(last) ? Text.Inst.TranslateIfContains("leaderboard_you") : "";
        ProfilePageData.Inst.OrNull()?.GetPlayerName(name =>
        {
            if (this.Exists() && name.Length > 0)
                winnerNameText.Text = name;
        }, last.GetFbId, last.playerUUID);
        if (RewardCfgDB.Inst.GetRewards(last.rewardId ?? "").FirstOrDefault() is { } prize)
            InlinePicText.DrawLocalizedText(rewardText, "[[token]] " + prize.amount.Grouped());
        userPortrait!.SetSpriteById(last.GetPicId, fbId: last.GetFbId);
        SetLikeable(!Likes.IsAlreadyLiked(last.id) && Likes.likeProgress.Data < Target);
    }

    private void SetupLikeMeter(int likes)
    {
        progressMeter!.SetProgress(MathUtil.Clamp01((float)likes / Target));
        progressMeter.statusTmpro!.GameObject.SetActive(false);
        RenderMeterTicks(Target);
    }

    private void RenderMeterTicks(int count)
    {
        for (; ticks < count; ticks++)
        {
            var tick = Instantiate(meterTickStart!, meterTickStart!.Parent);
            tick.LocalPosition = Vector3.Lerp(meterTickStart.LocalPosition, meterTickEnd!.LocalPosition, (ticks + 1f) / count);
            tick.GameObject.SetActive(true);
        }
    }

    private void SetLikeable(bool canLike)
    {
        likeBtn!.Interactable = canLike;
        congratText!.Color = congratText.Color with { a = canLike ? 1 : congratTextTransparency };
    }
}
