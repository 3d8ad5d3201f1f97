using System.Globalization;

/// <summary>The volcano sleeps until the club has filled enough of its perks, then rises with time, and in the end erupts.</summary>
public partial class ClubPerksModel
{
    private const float NearFull = 0.67f, Full = 0.99f, Middle = 0.33f;

    /// <summary>The perks together are past the ignite point.</summary>
    public bool IsVolcanoIgnited
    {
        get
        {
            if (perksInfo == null)
                return false;
            var (progress, max) = (0f, 0f);
            foreach (var perk in perksInfo)
                (progress, max) = (progress + perk.progress, max + perk.max);
            return max == 0 || progress / max > volcanoSetting.volcanoIgnitePoint;
        }
    }

    public float VolcanoProgressInPercentage => IsVolcanoIgnited ? MeterShare : 0;

    public int VolcanoProgressInIntegerForm => (int)(MeterShare * 100);

    public string VolcanoProgressInStringForm => MeterShare switch
    {
        >= 1 => "erupted",
        > NearFull => "high",
        > Middle => "middle",
        _ => "low",
    };

    /// <summary>What the full perks add to its speed.</summary>
    public float VolcanoSpeedModifier
    {
        get
        {
            var sum = 0f;
            foreach (var perk in perksInfo ?? [])
                sum += perk.IsComplete ? perk.speedModifier : 0;
            return sum;
        }
    }

    public DateTime EstimatedEruptionTime
    {
        get
        {
            if (estimatedEruptionTime == null)
                return DateTime.MaxValue;
            if (DateTime.TryParse(estimatedEruptionTime, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time))
                return time;
            HOKU.Error("parse estimated eruption time error:", HOKU.Topic.PERKS, "estimatedEruptionTime = " + estimatedEruptionTime);
            return DateTime.MinValue;
        }
    }

    private float MeterShare => volcanoSetting.volcanoMax > 0 ? volcanoMeter / volcanoSetting.volcanoMax : 0;

    public bool IsVolcanoErupted() => volcanoMeter >= volcanoSetting.volcanoMax && volcanoId != null;

    public bool IsVolcanoMeterNearFull() => VolcanoProgressInPercentage is >= NearFull and < Full;

    /// <summary>
    /// Moves the meter on to the present, as the server will find it. Whole seconds only, so that nobody who asks often makes it faster.
    /// </summary>
    public bool TryAdvance(DateTime now)
    {
        if (!DateTime.TryParse(lastUpdate, CultureInfo.InvariantCulture, DateTimeStyles.None, out var before))
            return false;
        var seconds = Math.Floor((now - before).TotalSeconds);
        if (seconds < 1)
            return true;
        lastUpdate = before.AddSeconds(seconds).ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        if (IsVolcanoIgnited)
            Rise((float)seconds);
        return true;
    }

    private void Rise(float seconds)
    {
        var factor = VolcanoSpeedModifier + 1;
        foreach (var segment in volcanoSpeedInfo ?? [])
        {
            if (segment.seg <= volcanoMeter)
                continue;
            var rate = factor * segment.speed;
            if (seconds * rate <= segment.seg - volcanoMeter)
            {
                volcanoMeter += seconds * rate;
                return;
            }
            seconds -= (segment.seg - volcanoMeter) / rate;
            volcanoMeter = segment.seg;
        }
    }

    public class VolcanoSettingModel
    {
        public int volcanoMax;
        public int volcanoReset;
        public int volcanoCoolDownMax;
        public float volcanoIgnitePoint;
        public float coinToContribution;
        public float tributeToContribution;
        public float volcanoVersion;
        public float cpToVpRatio;
    }

    public class VolcanoSpeedInfo
    {
        public float seg;
        public float speed;
        public float totalHours;
    }
}
