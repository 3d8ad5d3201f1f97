/*
 * Sends a player's tributes, coins and raw points to his club's perks in the running event, and
 * keeps them in case the reply is lost. SyncClubPerks refuses what doesn't fit the present club
 * and event, has ClubPerkRecovery keep the gift under an id, and then sends it. The reply first
 * settles whether the kept gift can go, then updates the cache, is reported to analytics, raises
 * the event and at last reaches the handler.
 */
using System.Globalization;
using EventData = ClubPerksEventsCfg.EventData;

internal sealed partial class ClubPerkOperations
{
    /// <summary>
    /// Sends what the player has given. It is kept until the backend has answered, and sent again under the same number, by which that counts it once.
    /// </summary>
    public void SyncClubPerks(string eventId, string clubId, string? helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler, Contribution gift)
    {
        if (RefuseOtherClub(clubId, handler))
            return;
        if (Calendar.CurrentEvent is not { } current)
        {
            handler?.Invoke(null, new ClubsOperationError(null, ClubsText.PERK_NO_ACTIVE_EVENT, ClubsOperationError.CLUB_NO_EVENT_ERROR));
            return;
        }
        // The request below takes its settings from the current event, so a gift for another event
        // must not go out with them. Like the other refusals, this comes before anything is kept.
        if (eventId != current.eventId)
        {
            HOKU.Warn($"The input eventId {eventId} does not match the current eventId {current.eventId}", HOKU.Topic.NONE);
            handler?.Invoke(null, new ClubsOperationError(new ZOZNetworkError()));
            return;
        }
        if (PerkList(current) is not { } list)
        {
            handler?.Invoke(null, new ClubsOperationError());
            return;
        }
        // The gift is kept before it is sent, so a request without an answer leaves a record
        // behind. A gift that has a RequestId is on record already and uses that id again.
        var id = gift.RequestId ?? ClubPerkRecovery.Inst.SaveUnsyncedPerkProgress(current.eventId, clubId, helpPerkId ?? "", gift.Tributes, gift.Coins, gift.RawPoints);
        Network.SyncClubPerks(UserId, clubId, gift.Tributes, current.volcanoTributeDecrement * gift.Tributes, gift.Coins, current.eventId,
            current.eventGroupId, current.ver, ServerTime(current.startTime), ServerTime(current.endTime), list, GetVolcanoSettingFromEvent(current),
            GetVolcanoSpeedInfoFromEvent(current), helpPerkId, gift.IsDebug, current.clubRankRewardVersion, id, (perks, error) =>
            {
                // The pattern covers both codes, and the test for IsRecovery applies to both. A
                // first try is given up after either of them, while other errors leave the gift on
                // record. A repeated one is removed here only on success. This comes before the
                // club check, so a settled gift goes even if the player has changed clubs.
                if (error == null || (!gift.IsRecovery && error.code is ClubsOperationError.CLUB_NO_EVENT_ERROR or ZOZNetworkError.AUTH_FAIL))
                    ClubPerkRecovery.Inst.RemovePerkProgress(id);
                if (!RefuseOtherClub(clubId, handler))
                    Answer(handler, answered =>
                    {
                        Cache.AddOrUpdateCurrentClubPerkInfo(answered);
                        ApplyDeltaOnPerks(answered);
                        Report(answered, current, helpPerkId, gift);
                        Clubs.TellPerksSynced(answered);
                    })(perks, error);
            }, 0, gift.RawPoints, gift.RawReason);
    }

    private static void Report(ClubPerksModel perks, EventData current, string? helpPerkId, Contribution gift)
    {
        var points = Services.Of<IClubPointsCalcuator>();
        var (league, bucket) = (perks.GetLeagueIdAsString(), perks.GetBucketNumberAsString());
        // A level with tributes is reported even when none were found, with an amount of 0. The
        // other kinds need more than zero.
        if (gift.TributesAvailable || gift.Tributes > 0)
            Send("tribute", gift.Tributes, points.GetPointsForTributesFound(gift.Tributes, current, false), "", "",
                gift.RawReason == Contribution.TributeDoubler ? gift.RawReason : "");
        if (gift.Coins > 0)
            Send("coins", unchecked((int)gift.Coins), points.GetPointsForCoinsWon(unchecked((int)gift.Coins), current), league, bucket, "");
        if (gift.RawPoints > 0)
            Send("raw", unchecked((int)gift.RawPoints), unchecked((int)gift.RawPoints), league, bucket, gift.RawReason);
        // These two numbers serve the report alone; the request carries neither.
        if (gift.ThrivingAnimals > 0)
            Send("as_contribution", gift.ThrivingAnimals, gift.AnimalClubPoints, league, bucket, gift.RawReason);

        // The invariant culture keeps the decimal sign the same in every language. If no perk was
        // chosen, the default one of the club's perks is named.
        void Send(string kind, int amount, int worth, string league, string bucket, string reason) => UIAnalyticHelper.SendLegacyUIEvent("perk_contribution",
            kind, current.eventId, string.IsNullOrEmpty(helpPerkId) ? perks.DefaultHelpPerkId : helpPerkId,
            current.HoursIntoEvent.ToString(CultureInfo.InvariantCulture), amount, worth, current.ver, perks.volcanoId,
            perks.volcanoCoolDownCounter.ToString(CultureInfo.InvariantCulture), league, bucket, reason,
            CurrentTime.Now().ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>What the player gives to the club at once.</summary>
    public readonly record struct Contribution()
    {
        public const string TributeDoubler = "tribute_doubler";

        public int Tributes { get; init; }
        public long Coins { get; init; }
        public long RawPoints { get; init; }
        /// <summary>
        /// The empty text needs a constructor call: new Contribution { Coins = 1 } has it, while
        /// default(Contribution) holds null.
        /// </summary>
        public string RawReason { get; init; } = "";

        /// <summary>The level had tributes, whether or not they were found.</summary>
        public bool TributesAvailable { get; init; }

        public bool IsDebug { get; init; }

        /// <summary>Sent again, so it isn't kept once more.</summary>
        public bool IsRecovery { get; init; }

        /// <summary>Of what was kept before.</summary>
        public string? RequestId { get; init; }

        public int ThrivingAnimals { get; init; }
        public int AnimalClubPoints { get; init; }
    }
}
