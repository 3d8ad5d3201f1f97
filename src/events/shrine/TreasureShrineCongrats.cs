using System.Globalization;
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

    private TreasureShrineWinnerModel? winner;

    private static TreasureShrineSyncData Likes => TreasureShrineSyncData.Inst;

    private static int Target => TreasureShrineCfgDB.Inst.Active.totalLikes;

    public void Show() => panelAnim!.Play("previousWinner_show");

    public void Hide() => panelAnim!.Play("previousWinner_hide");

    public void Initialize()
    {
        foreach (var part in likeGroupObjs)
            part.SetActive(TreasureShrineCfgDB.Inst.TREASURE_SHRINE_LIKE_ENABLED);
        if (Likes.likeProgress.Data >= Target)
            Likes.ResetLikeProgress();
        progressMeter!.SetProgressAndText(Likes.likeProgress.Data, Target);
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
        progressMeter!.SetProgressAndText(0, Target);
    }

    /// <inheritdoc cref="OnClickLike"/>
    public void OnClickProfilePic()
    {
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "winner_portrait_clicked");
        if (winner == null)
            return;
        portraitBtn!.Interactable = false;
        var player = PlayerData.GetPlayerData();
        var isMe = IsSame(winner.GetFbId, player.facebookId) || IsSame(winner.playerUUID, player.userId);
        PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(winner.GetFbId, winner.playerUUID, null,
            isMe ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.TreasureShrine), () => portraitBtn.Interactable = true);
    }

    protected override void OnFirstStep() => Initialize();

    private static bool IsSame(string? one, string? mine) => !string.IsNullOrEmpty(mine) && one == mine;

    private void Present(TreasureShrineWinnerModel last)
    {
        winner = last;
        var ago = CurrentTime.Now() - TimeUtils.GetDateTimeFromString(last.created, TimeUtils.DefaultTime.Min, TimeUtils.DefaultTimeZone.UTC);
        timeText!.Text = TimeUtils.GetTimeString_V2_Localized(ago < TimeSpan.Zero ? TimeSpan.Zero : ago);
        winnerNameText!.Text = last.GetPlayerName ?? "";
        ProfilePageData.Inst.GetPlayerName(name =>
        {
            if (this.Exists() && name.Length > 0)
                winnerNameText.Text = name;
        }, last.GetFbId, last.playerUUID);
        if (RewardCfgDB.Inst.GetRewards(last.rewardId ?? "").FirstOrDefault() is { } prize)
            InlinePicText.DrawLocalizedText(rewardText, "[[token]] " + prize.amount.ToString("N0", CultureInfo.CurrentCulture));
        userPortrait!.SetSpriteById(last.GetPicId, fbId: last.GetFbId);
        SetLikeable(!Likes.IsAlreadyLiked(last.id) && Likes.likeProgress.Data < Target);
    }

    private void SetLikeable(bool canLike)
    {
        likeBtn!.Interactable = canLike;
        congratText!.Color = congratText.Color with { a = canLike ? 1 : congratTextTransparency };
    }
}
