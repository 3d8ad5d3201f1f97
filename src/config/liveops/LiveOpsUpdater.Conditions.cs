using System.Globalization;

namespace Jorn.V1_1.LiveOpsFramework;

public sealed partial class LiveOpsUpdater
{
    /// <summary>Asked once a frame and not once a row.</summary>
    private FrameCache CurrentFrameCache
    {
        get
        {
            if (_frameCache?.FrameCount != Clock.Frame)
                _frameCache = new FrameCache(Clock.Frame, currentTimeService.Now,
                    Days("FailedDaysSinceInstallGet", static player => player.GetDaysSinceInstall()),
                    Days("FailedUserAgeGet", static player => player.GetDaysSinceCreated()));
            return _frameCache;
        }
    }

    private static float Days(string failure, Func<PlayerData, float> read)
    {
        try
        {
            return read(PlayerData.GetPlayerData());
        }
        catch (Exception exception)
        {
            HOKU.Error(failure, HOKU.Topic.LIVEOPS, exception);
            return float.NaN;
        }
    }

    /// <summary>The name of the group stays null where nothing can change the answer any more.</summary>
    private bool ShouldSkip(LiveOpsRow row, out string? environmentName)
    {
        environmentName = null;
        foreach (var group in gameEnvironment.GetGroupKeys())
            if (!gameEnvironment.CheckAreInEnvironment(row[group], group))
            {
                environmentName = gameEnvironment.IsEnvironmentLocked(group) ? null : group;
                return true;
            }
        if (Version.TryParse(row["minAppVersion"], out var lowest) && config.CurrentAppVersion < lowest
            || Version.TryParse(row["maxAppVersion"], out var highest) && config.CurrentAppVersion > WithAllRevisions(highest))
            return true;
        if (IsWithin(CurrentFrameCache.DaysSinceInstall, row["minDaysInstalled"], row["maxDaysInstalled"])
            && IsWithin(CurrentFrameCache.DaysSinceCreated, row["minUserCreatedDays"], row["maxUserCreatedDays"]))
            return false;
        environmentName = gameEnvironment.UserKey;
        return true;
    }

    private static Version WithAllRevisions(Version version) =>
        version.Revision > 0 ? version : new Version(version.Major, version.Minor, version.Build, int.MaxValue);

    /// <summary>Days that nobody knows, −1, pass where no lowest number above zero is asked for.</summary>
    private static bool IsWithin(float days, string? lowest, string? highest)
    {
        var from = ParseDays(lowest) ?? float.MinValue;
        return float.IsNaN(days) || (ParseDays(highest) is { } to ? from <= days && days <= to : from <= 0 || days >= from);
    }

    private static float? ParseDays(string? text) => float.TryParse(text, CultureInfo.InvariantCulture, out var days) ? days : null;

    /// <summary>The day on which the player becomes old enough, or too old, for the row.</summary>
    private void SetToNextInstallChangeIfEarlier(ref DateTime next, LiveOpsRow row)
    {
        var (days, now) = (CurrentFrameCache.DaysSinceInstall, CurrentFrameCache.CurrentTimeNow);
        if (!(days >= 0))
            return;
        foreach (var bound in (ReadOnlySpan<float?>)[ParseDays(row["minDaysInstalled"]), ParseDays(row["maxDaysInstalled"])])
            if (bound > days && bound - days < (next - now).TotalDays)
                next = now.AddDays(bound.Value - days);
    }

    private sealed record FrameCache(int FrameCount, DateTime CurrentTimeNow, float DaysSinceInstall, float DaysSinceCreated);
}
