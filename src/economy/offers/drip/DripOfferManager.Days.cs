public partial class DripOfferManager
{
    /// <summary>When the device reminds the player, on each day that still has a prize.</summary>
    private static readonly (LocalNotificationType Type, double Hour)[] Reminders = [(LocalNotificationType.DRIP_AVAILABLE, 9), (LocalNotificationType.DRIP_EXPIRING, 21)];

    public int GetCollectedPrizesCount() => syncData.GetCollectedPrizesCount();

    public int GetCollectedPrizesSeenCount() => syncData.GetCollectedPrizesSeenCount();

    public int GetMissedDaysSeenCount() => syncData.GetMissedDaysSeenCount();

    public bool IsDoneShowingCollectedPrizes() => GetCollectedPrizesCount() == GetCollectedPrizesSeenCount();

    public bool IsDoneShowingMissedDays(IDripOffer dripOffer) => GetMissedDaysCount(dripOffer) == GetMissedDaysSeenCount();

    /// <summary>A day that the player was told of stays missed.</summary>
    public int GetMissedDaysCount(IDripOffer dripOffer)
    {
        var days = TimeUtils.SubtractTimes(CurrentTime.Now(), syncData.GetActivationLocalDateTimeMidnight()).Days;
        return Math.Min(Math.Max(days - GetCollectedPrizesCount(), GetMissedDaysSeenCount()), DaysLeft(dripOffer));
    }

    public int GetPrizesLeftCount(IDripOffer dripOffer) =>
        Math.Min(DaysLeft(dripOffer) - GetMissedDaysCount(dripOffer), dripOffer.MilestoneConfigsCount - GetCollectedPrizesCount());

    public int GetFirstMissedPrizeSeenIndex(IDripOffer dripOffer) =>
        dripOffer.MilestoneConfigsCount - Math.Max(GetMissedDaysSeenCount() - dripOffer.Config.maxMissedDaysCount, 0);

    /// <summary>A prize that can't be shown holds nothing else back.</summary>
    public bool IsAfterCollectDateTime() => IsAfter(GetNextCollectDateTime()) && TryGetCurrentDripOffer() is { } dripOffer
        && announcements.GetAnnouncementCfgById(dripOffer.Config.Id) != null;

    public DateTime GetNextCollectDateTime() => syncData.GetNextCollectDateTime();

    public DateTime GetCurrentDripOfferExpiration() => syncData.GetCurrentDripOfferExpiration();

    public bool IsCurrentDripOfferExpired() =>
        IsAfter(GetCurrentDripOfferExpiration()) || GetNextCollectDateTime() >= GetCurrentDripOfferExpiration();

    public bool IsLastAvailablePrizeCollected(IDripOffer dripOffer) => GetPrizesLeftCount(dripOffer) < 1;

    public bool IsReadyToDismiss(IDripOffer dripOffer) => IsCurrentDripOfferExpired() || IsLastAvailablePrizeCollected(dripOffer);

    public void IncrementMissedDaysSeenCount() => syncData.IncrementMissedDaysSeenCount();

    public void IncrementCollectedPrizesCount(IDripOffer dripOffer) => syncData.IncrementCollectedPrizesCount(dripOffer, this);

    public void IncrementCollectedPrizesSeenCount() => syncData.IncrementCollectedPrizesSeenCount();

    public void ResetActiveDripSyncData() => syncData.ResetActiveDripOfferSyncData();

    public void SetPushNotifications(IDripOffer dripOffer)
    {
        if (LocalNotificationManager.Inst.OrNull() is not { } device)
            return;
        device.CancelAllNotifications();
        var midnight = GetNextCollectDateTime() - CurrentTime.Now();
        for (var day = 0; day < GetPrizesLeftCount(dripOffer); day++)
            foreach (var (type, hour) in Reminders)
                device.SendNotificationByType(type, (int)Math.Round((midnight + TimeSpan.FromDays(day) + TimeSpan.FromHours(hour)).TotalSeconds),
                    (int)TimeSpan.FromHours(24 - hour).TotalSeconds);
    }

    private static bool IsAfter(DateTime moment) => CurrentTime.Now() >= moment;

    /// <summary>On which a prize can still be taken or missed.</summary>
    private int DaysLeft(IDripOffer dripOffer) => dripOffer.MilestoneConfigsCount + dripOffer.Config.maxMissedDaysCount - GetCollectedPrizesCount();
}
