/*
 * Runs the end of a prize match once the last entry of the win path has been revealed.
 * DoCelebrateWin leads: it darkens the board, silences the music, starts the highlights, announces
 * the end of the pick, then calls Award and hides the board. Award reports the result and pays
 * through the caller's server callback if there is one, else as a gift box for a chest or as a
 * direct claim with its own screen. With the callback, ForgetWinner goes along as the completion,
 * so the stored winner stays until the payment is confirmed.
 */
using System.Collections;

/// <summary>The end of the game: the celebration and the prize.</summary>
public partial class PrizeMatchView
{
    public const string itemPulseAnim = "choice_item_bounce";
    public const string itemWinAnim = "choice_item_win";
    public const string jackpotAnim = "prize_match_jackpotcelebration";
    private const string Source = "prize-match";
    private const float HighlightTime = 2.5f;

    /// <summary>
    /// A tier without an entry here still gets its boxes ticked, only the panel does not bounce.
    /// </summary>
    public static readonly Dictionary<string, string> rewardTierBounceAnimsMap = new()
    {
        [PrizeMatchConfigDB.JACKPOT_TIER_NAME] = "prize_match_rewardbounce_bonus",
        ["tier-1"] = "prize_match_rewardbounce_tier1",
        ["tier-2"] = "prize_match_rewardbounce_tier2",
        ["tier-3"] = "prize_match_rewardbounce_tier3",
        ["tier-4"] = "prize_match_rewardbounce_tier4",
    };

    private IEnumerable<PrizeMatchTileItem> Revealed => clickedTiles.Select(static tile => tile.GetComponent<PrizeMatchTileItem>()).OfType<PrizeMatchTileItem>();

    private IEnumerator DoCelebrateWin()
    {
        darkBackground?.SetActive(true);
        // The last entry names the winner, in a computed path as in the default one. The path
        // cannot be empty here, because a tap starts this sequence only after using an entry.
        var winner = preCalulcatedWinPath[^1];
        var isJackpot = winner == PrizeMatchConfigDB.JACKPOT_TIER_NAME;
        if (isJackpot)
            LorvaneAudio.Inst.OrNull()?.PlaySFXPrizeMatchJackpot();
        else
            LorvaneAudio.Inst.OrNull()?.PlaySFXPrizeMatchWin();
        var music = Services.Of<IJukeboxWrapper>();
        // Read before the music is silenced, so that the same track can be resumed after the
        // celebration.
        var before = music.LastPlayedMusic;
        music.PlayNoMusic();
        // Runs beside this sequence. The waits here add up to 3.25 before Hide, or 5.75 for the
        // jackpot, so the highlight of one prize, which takes 2.5, is over before the board goes.
        UpdateMgr.Inst.StartSequence(GameObject, DoHighlightPrize(winner));
        HighlightTiles(winner);
        if (isJackpot)
        {
            yield return 2.5f;
            prizeMatchJackpotSeq?.GameObject.SetActive(true);
            prizeMatchJackpotSeq?.Play(jackpotAnim);
        }
        yield return 2f;
        foreach (var tile in Revealed.Where(tile => tile.tileTier == winner))
            tile.ToggleCanvasEffect(false);
        darkBackground?.SetActive(false);
        yield return 0.25f;
        PickRewardFinished?.Invoke();
        // The prize may show nothing that brings music of its own.
        music.PlayMusic(before ?? "");
        // Comes before Hide, because hiding raises ViewDestroyed, which the asset loader passes to
        // its caller as the end of the whole sequence.
        Award(winner);
        yield return 1f;
        Hide();
    }

    private IEnumerator DoHighlightPrize(string winner)
    {
        rewardTierToLocatorsMap.GetValueOrDefault(winner)?.starBurstEffect?.SetActive(true);
        foreach (var prize in rewardObjects.Where(prize => prize.tier == winner))
        {
            // Lift leaves its canvas on the parent, so a prize that has one, from an earlier lift
            // or of its own, is passed over.
            if (prize.parent is not { } parent || parent.GetComponent<Canvas>() != null)
                continue;
            PrizeMatchTileItem.Lift(parent, true);
            prize.burstParticleEffect?.SetActive(true);
            yield return HighlightTime;
            PrizeMatchTileItem.Lift(parent, false);
        }
    }

    private void HighlightTiles(string winner)
    {
        foreach (var tile in Revealed)
            if (tile.tileTier == winner)
                tile.PlayThreeMatchHighlight(itemWinAnim);
            else
                tile.StopAllAnims();
    }

    private void Award(string winner)
    {
        if (rewardInfo is not { } game || Array.Find(game.rewardInfo, tier => tier.tier == winner) is not { } prize)
        {
            HOKU.Error("PrizeMatchView => ProcessRewards => PrizeMatchRewardInfo Is Null", HOKU.Topic.PRIZE_MATCH);
            // A prize that is no longer offered would come again and again.
            ForgetWinner();
            return;
        }
        if (RewardCfgDB.Inst.GetSingleReward(prize.rewardId) is not { } reward)
        {
            HOKU.Error("PrizeMatchView => ProcessRewards => RewardItem Is Null", HOKU.Topic.PRIZE_MATCH);
            return;
        }
        // Sent only after both the prize and its reward were found, so a failed lookup reports no
        // result.
        Locator.Inst.GetRequiredService<IPrizeMatchAnalytics>().SendResultEvent(winner, game.prizeMatchId, prize.rewardId);
        // The callback excludes the local claims below, so the prize is not also paid by the game.
        if (_claimRewardOnServerCallback != null)
            CallAndClearClaimRewardsOnServerCallback(prize.rewardId, ForgetWinner);
        else if (reward.GetRewardType() == RewardType.CHEST)
            new RewardClaimCenterWrapper().ApplyAndAwardGiftBox(reward.GetSubType() ?? "", Source, onFinished: ShowRewardFinished);
        else if (Services.Of<IRewardVisualCfg>().GetConfig(reward) == null)
            HOKU.Error("PrizeMatchView => ProcessRewards => RewardCfg Is Null", HOKU.Topic.PRIZE_MATCH);
        else
        {
            RewardClaimCenter.ClaimRewardItem(reward, Source, game.prizeMatchId, rewardId: prize.rewardId);
            SingleRewardAssetLoader.LoadSingleRewardAsset(reward, ShowRewardFinished, null, null, showFccBg: false, showBetupV2Day: false, showBetupV2Night: false);
        }
    }

    /// <summary>
    /// Nothing is stored when the draw failed and the default path was played, and then the
    /// preferences are not saved again.
    /// </summary>
    private void ForgetWinner()
    {
        if (rewardInfo is not { } game || string.IsNullOrEmpty(Services.Of<IOwnPrefsService>().GetString(game.prizeMatchId)))
            return;
        Services.Of<IOwnPrefsService>().DeleteKey(game.prizeMatchId);
        Services.Of<IOwnPrefsService>().Save();
    }
}
