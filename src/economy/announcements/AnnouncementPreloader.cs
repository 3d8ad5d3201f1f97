/*
 * Fetches an announcement's picture at once if its campaign may be eligible and the intro is done,
 * and otherwise puts it on a shared static list. One coroutine works through that list after the
 * barrier, with pauses that depend on how many entries are left. BumpDownload takes the entries of
 * one announcement out of the list and fetches them without waiting. StaticCleanup stops the
 * coroutine and empties the list, and the next postponed picture starts a new one.
 */
using System.Collections;

public interface IAnnouncementPreloader
{
    void BumpDownload(IAnnouncementCfg cfg);
}

/// <summary>
/// Decides when the pictures of announcements are fetched: at once for campaigns that may come, and one after the other, with long pauses, for
/// all others.
/// </summary>
public static class AnnouncementPreloader
{
    /// <summary>In so many seconds all postponed pictures have had their turn.</summary>
    public static float periodSeconds = 180;

    /// <summary>
    /// Shared by the coroutine, BumpDownload and StaticCleanup, so its length can change during any
    /// pause of the coroutine.
    /// </summary>
    private static readonly List<(AnnouncementCfg Cfg, string Url)> postponedPreloads = [];
    private static CoroutineHandle? postponedPreloadCoro;
    private static bool checkedDeleteOldImages;

    public static int ExpirationDays =>
        Locator.Inst.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>().ImageCacheExpirationDays;

    private static bool AfterBarrier => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;

    public static void TryPreloadAnnouncementImage(string? url, AnnouncementCfg? cfg)
    {
        if (string.IsNullOrEmpty(url) || cfg == null)
            return;
        CheckDeleteOldImages();
        // Before the barrier the campaign is checked without custom code, so the answer can differ
        // from a later one.
        var isWantedNow = Lorvane.Inst.OrNull()?.introDone == true && IsReferenced(cfg.id, AfterBarrier);
        // A cached picture is skipped just for announcements that are not wanted now; a wanted one
        // goes through PreloadImageInternal even when cached.
        if (!isWantedNow && UrlToUIImage.IsImageAlreadyPrecached(url, ExpirationDays))
            return;
        // Both counters rise here for postponed pictures too, before their download has begun.
        cfg.imageDownloadCount++;
        cfg.imageDownloadOrErrorCount++;
        if (isWantedNow)
        {
            cfg.PreloadImageInternal(url);
            return;
        }
        postponedPreloads.Add((cfg, url));
        // A handle that is null or done means nobody works on the list. The coroutine ends when
        // the list runs empty or the barrier is no longer passed, so a later entry has to start it
        // again.
        if (postponedPreloadCoro is not { IsDone: false })
            postponedPreloadCoro = UpdateMgr.Inst.StartCoroutine(DoPostponedPreloading());
    }

    /// <summary>Fetches what a record still lacks at once.</summary>
    public static void BumpDownload(IAnnouncementCfg cfg)
    {
        if (postponedPreloads.Count == 0)
        {
            HOKU.Warn("Caught Exception: BumpDownload failed! postponedPreloads is null or empty!", HOKU.Topic.ANNOUNCEMENT);
            return;
        }
        // Copied out and removed before the downloads start, so the coroutine can't fetch the same
        // entries again. Entries match by reference, not by id.
        var wanted = postponedPreloads.FindAll(entry => entry.Cfg == cfg);
        postponedPreloads.RemoveAll(entry => entry.Cfg == cfg);
        wanted.ForEach(static entry => entry.Cfg.PreloadImageInternal(entry.Url));
    }

    public static void StaticCleanup()
    {
        // Stopped before the list is cleared, and the handle is dropped so that the next postponed
        // picture starts afresh. The mark that old images were deleted stays.
        postponedPreloadCoro?.StopIncludingAllWaitHandles();
        postponedPreloadCoro = null;
        postponedPreloads.Clear();
    }

    private static bool IsReferenced(string id, bool allowCustomCode) => DIPSCfg.Inst?.GetCampaignByID(id) is { } campaign
        && Locator.Inst.GetRequiredService<IDipsEligibilityCheck>().CheckEligible(campaign, "",
            allowCustomCode ? DipsEligibilityMode.Theoretical : DipsEligibilityMode.TheoreticalNoCustomCode, false, DIPSTriggerType.NONE, false)
        != DipsEligibility.NotEligible;

    private static IEnumerator DoPostponedPreloading()
    {
        // Waits at least one frame, even if the barrier has already been passed.
        for (var isReady = false; !isReady;)
        {
            isReady = AfterBarrier;
            yield return null;
        }
        for (var position = 0; postponedPreloads.Count > 0 && AfterBarrier;)
        {
            var count = postponedPreloads.Count;
            // Brings the position back into range after the end of a round or when entries were
            // removed during the pause. The loop's condition keeps count above zero.
            position %= count;
            var (cfg, url) = postponedPreloads[position];
            if (IsReferenced(cfg.id, true))
            {
                // The position stays, because the following entry has moved into this place. An
                // entry that isn't eligible stays in the list and is asked again in the next
                // round.
                postponedPreloads.RemoveAt(position);
                cfg.PreloadImageInternal(url);
            }
            else
                position++;
            // Uses the count from before a removal: with 180 seconds, three entries fetched in a
            // row are followed by pauses of 60, 90 and 180 seconds.
            yield return periodSeconds / count;
        }
    }

    /// <summary>Once in a run.</summary>
    private static void CheckDeleteOldImages()
    {
        if (checkedDeleteOldImages)
            return;
        // Set before the deletion, so one that throws is not tried again.
        checkedDeleteOldImages = true;
        UrlToCachedImage.DeleteExpired(ExpirationDays);
    }
}

public sealed class AnnouncementPreloaderWrapper : IAnnouncementPreloader
{
    public void BumpDownload(IAnnouncementCfg cfg) => AnnouncementPreloader.BumpDownload(cfg);
}
