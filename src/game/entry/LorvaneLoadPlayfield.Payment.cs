/// <summary>Free time, a ticket or coins: what an entry costs, and who hears of it.</summary>
public partial class LorvaneLoadPlayfield
{
    public void PayForLevelEntry(PlayfieldData levelData)
    {
        // With payment disabled nothing is charged, no paid entry is opened and no start event is
        // deferred.
        if (Features.IsLevelEntryPayDisabled())
            return;
        var stars = LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.IsRsbActiveForLevel() == true ? "rsbStayActiveForLevel" : "";
        var bet = Bet.Of(Services.Of<IBetUpService>().GetBetUpByGameType(Game.ActiveGameType));
        var (source, benefitGuid) = (Game.ActiveGameType.ToString(), "");
        // Coin games go through Pay, the club season spends a play, and other types cost nothing
        // here. The last two cases report the game type as source, without a benefit.
        if (DoesCurrentGameTypeCostCoins())
            (source, benefitGuid) = Pay(levelData, bet);
        else if (Game.ActiveGameType == LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent)
            PayWithPlay();
        if (LorvanePreGame.Inst is { } preGame && preGame.Exists())
            preGame.TryDecrementAndFlipUsableItemDisplays();
        StoreInventory.Inst.Flush();
        // The payment so far changed PaidEntry in memory only. Save marks it open, even for a free
        // game, and writes it with the player's data, so it has to follow the payment.
        PaidEntry.Inst.Save();

        var analytics = Services.Of<IGameStartAnalytics>();
        // Only a V2 bet has a games-left text, so this picks the longer call; "0" games left still
        // counts as V2.
        if (bet.GamesLeft == "")
            analytics.DeferredGameStartAnalytic(source, benefitGuid, stars, bet.MultiplierText);
        else
            analytics.DeferredGameStartAnalyticBetupV2Hack(source, benefitGuid, stars, bet.MultiplierText, bet.GamesLeft);
    }

    public void MakePiggyBankEntryDeposit(long entryCost)
    {
        // A failed deposit is logged and goes no further, so the paying methods, which have
        // already taken the ticket or coins, carry on.
        try
        {
            if (Services.Of<IPiggyBankFeatureConfig>() is var config && config.IsPiggyBankActive())
                new PiggyBankDepositer(config, PiggyBankSyncNamespace.Inst.PlayerData).PlayerEnteredLevel(entryCost);
        }
        catch (Exception e)
        {
            HOKU.Error("[PIGGY_BANK] Deposit anim exception caught - ", HOKU.Topic.PIGGY_BANK, e, PiggyBankFeatureConfig.Inst is null ? "nullConfig" : "configOK",
                PiggyBankSyncNamespace.Inst is null ? "nullPlayerData" : "playerDataOK");
        }
    }

    /// <summary>Free time or a ticket stands for one entry; a raised bet asks for more than one, and the rest is paid in coins.</summary>
    private (string Source, string BenefitGuid) Pay(PlayfieldData level, Bet bet)
    {
        // The variable entries counts what is still owed. With a multiplier of 3 and a ticket, 3
        // becomes 2, PayWithCoins charges two entries and the source reads "entry_ticket_coins".
        // With a multiplier of 1 the ticket leaves 0, and no coins are taken.
        var (source, benefitGuid, entries) = ("", "", bet.Multiplier);
        // Free time is tested before tickets, so a running timer spares them.
        if (Services.Of<ITimerSyncData>() is var timers && !timers.GetFreeplayTimer.IsExpired)
        {
            // Set here because PayWithCoins, which sets it too, isn't reached when free time
            // covers the whole entry.
            Game.SetGameEntryCostPaidState(true);
            (source, benefitGuid) = ("free_play_benefit", (timers.GetFreeplayTimer as SyncTimer)?.guid.Data ?? "");
            entries--;
        }
        else if (StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.ENTRY_TICKET) > 0)
        {
            PayWithTicket(bet);
            source = "entry_ticket";
            entries--;
        }
        if (entries < 1)
            return (source, benefitGuid);
        PayWithCoins(level, bet, entries);
        return (source == "" ? "coins" : $"{source}_coins", benefitGuid);
    }

    private void PayWithTicket(Bet bet)
    {
        StoreInventory.Inst.ApplyEntryTicketDelta(-1, PaidEntry.TicketSource, false, sourceId: bet.EventId, betupMultiplier: bet.MultiplierText);
        // GiveBack reads this to know what to return if the game never begins.
        PaidEntry.Inst.good = RewardType.ENTRY_TICKET;
        Game.SetGameEntryCostPaidState(true);
        // A ticket feeds the piggy bank too, by an entry cost reckoned in coins. When a raised bet
        // also takes coins, PayWithCoins makes a second deposit.
        MakePiggyBankEntryDeposit(Game.GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins));
        if (latCache != null)
            latCache.GetLevelAutoTunerGameResultsModel().sinks.entryTicketUsed++;
    }

    /// <summary>The club's season is played in games of its own; those that come back by themselves go first.</summary>
    private void PayWithPlay()
    {
        // Paid plays are taken without a look at their count; DoLoadPlayfield asks whether the
        // player can afford the entry before it comes to this.
        var type = StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS) > 0 ? RewardType.CSE_FREEPLAYS : RewardType.CSE_PAID_PLAYS;
        StoreInventory.Inst.ApplyDeltaForRewardType(type, -1, PaidEntry.PlaySource, false, "", "", "", false);
        PaidEntry.Inst.good = type;
        Game.SetGameEntryCostPaidState(true);
    }

    private void PayWithCoins(PlayfieldData level, Bet bet, int entries)
    {
        // Game.entryCost is the price of one entry and has to be set before the payment. At 500
        // with two entries left, 1000 coins go.
        var cost = Game.entryCost * entries;
        // When no benefit is found this is null, which leaves both amounts below at 0, the benefit
        // id empty and the UI event unsent.
        var benefit = BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_ENTRY_COST, out var found, false) ? found : null;
        var full = benefit == null ? 0 : level.GetEntryCost(false) * entries;
        var saved = benefit == null ? 0 : full - Game.entryCost;
        PlayerData.GetPlayerData().ChangeCoins(
            new BetUpLevelTokenAdjustment(-cost, PaidEntry.CoinSource, benefit?.BenefitId ?? "", (int)saved, bet.Version, bet.MultiplierText), false, true, true, false, false);
        // Adds up beside a ticket already noted in the same record, so GiveBack can return both.
        PaidEntry.Inst.coins += cost;
        if (benefit != null)
            Services.Of<IBenefitUIAnalyticHelper>().SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_ENTRY_COST, (int)full));
        if (VexoHud.Inst is { } hud && hud.Exists())
            hud.ShowCoinRisingTextFX(-cost);
        Game.SetGameEntryCostPaidState(true);
        MakePiggyBankEntryDeposit(cost);
        if (latCache != null)
            latCache.GetLevelAutoTunerGameResultsModel().sinks.entryCost = (int)Game.entryCost;
    }

    /// <summary>What a game for a higher bet multiplies, and how it is reported.</summary>
    private readonly record struct Bet(int Multiplier, string EventId, string MultiplierText, string Version, string GamesLeft)
    {
        public static Bet Of(IBetUpBase? betUp)
        {
            // A game type without a bet gets a multiplier of 1, so Pay asks for exactly one entry.
            if (betUp == null)
                return new Bet(1, "", "", "", "");
            var eventId = betUp.GetCurEventFromCalendar()?.Id ?? "";
            // Only V2 counts games left. The empty text of the other cases is what
            // PayForLevelEntry tests to choose its analytics call.
            var (version, gamesLeft) = betUp switch
            {
                IBetUpV1Service => ("betupV1", ""),
                IBetUpV2Service second => ("betupV2", second.GetGamesLeft(eventId).ToString()),
                _ => ("", ""),
            };
            return new Bet(betUp.GetCurMultiplier(), eventId, betUp.GetBetupMultiplierForAnalytics() ?? "", version, gamesLeft);
        }
    }
}
