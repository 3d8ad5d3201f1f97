using System.Numerics;

namespace Halcyra.SkAdNetwork;

/// <summary>
/// The six bits that an ad network is told of a player: the upper ones say how much he has paid, the lower ones how long he keeps coming back.
/// Where the amounts don't fill their bits, the counting of visits may use what is left.
/// </summary>
public sealed class SkAdNetworkConversionValueLogic
{
    private const int Bits = 6;

    private readonly double[] thresholds;
    private readonly bool resetsActivity;
    private readonly int numPaddingBucketValues;
    private readonly int revBucketShift;
    private readonly int activityMask;

    /// <param name="revenueDollars">At least one.</param>
    public SkAdNetworkConversionValueLogic(IEnumerable<double> revenueDollars, bool resetActivityOnRevenueIncrement)
    {
        thresholds = [.. revenueDollars.Order()];
        resetsActivity = resetActivityOnRevenueIncrement;
        var buckets = (int)BitOperations.RoundUpToPowerOf2((uint)thresholds.Length);
        numPaddingBucketValues = buckets - thresholds.Length;
        HighestBucket = buckets - 1;
        revBucketShift = Bits - BitOperations.PopCount((uint)HighestBucket);
        activityMask = (1 << revBucketShift) - 1;
    }

    public int HighestBucket { get; }

    public int BucketOf(int conversionValue) => conversionValue >> revBucketShift;

    public int ActivityOf(int conversionValue) => conversionValue & activityMask;

    public int RevenueToBucketValue(double dollars) =>
        dollars > 0 && thresholds.Count(threshold => threshold <= dollars) is > 0 and var reached ? numPaddingBucketValues + reached - 1 : 0;

    /// <param name="numRenewedBits">Grows by the visits that a higher amount makes forgotten.</param>
    public bool TryIncrementRevenueBucket(ref int conversionValue, ref int numRenewedBits, double totalRevenueDollars)
    {
        var bucket = RevenueToBucketValue(totalRevenueDollars);
        if (BucketOf(conversionValue) >= bucket)
            return false;
        var activity = ActivityOf(conversionValue);
        if (resetsActivity)
            (numRenewedBits, activity) = (numRenewedBits + activity, 0);
        conversionValue = Compose(bucket, activity);
        return true;
    }

    public bool TryIncrementTimerBits(ref int conversionValue)
    {
        var (bucket, activity) = (BucketOf(conversionValue), ActivityOf(conversionValue));
        var isFull = activity == activityMask;
        if (isFull && (bucket >= numPaddingBucketValues || bucket >= HighestBucket))
            return false;
        conversionValue = !isFull ? Compose(bucket, activity + 1) : Compose(bucket + 1, resetsActivity ? 0 : activity);
        return true;
    }

    private int Compose(int bucket, int activity) => bucket << revBucketShift | activity;
}
