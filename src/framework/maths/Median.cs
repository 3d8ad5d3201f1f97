/// <summary>
/// Finds the median of a list and, through the out parameter, a mean without its extremes, sorting
/// the caller's list in place. A null list logs an error, and both null and empty lists give 0 for
/// both results.
/// </summary>
public static class Median
{
    /// <summary>Sorts the list. The mean leaves out the lowest and the highest three sixteenths.</summary>
    public static float Calculate(FastList<float>? list, out float meanWithoutOutliers)
    {
        meanWithoutOutliers = 0;
        if (list == null)
        {
            HOKU.Error("Median.CalculateMedian was passed a null list, will fail safe by returning zeos", HOKU.Topic.MISC);
            return 0;
        }
        if (list.Count == 0)
            return 0;
        list.Sort();
        // Rounds down: 5 entries lose none, 6 lose one at each end. Some always remain to divide
        // by.
        var outliers = 3 * list.Count / 16;
        for (var i = outliers; i < list.Count - outliers; i++)
            meanWithoutOutliers += list[i];
        meanWithoutOutliers /= list.Count - 2 * outliers;
        var middle = list.Count / 2;
        return list.Count % 2 == 1 ? list[middle] : (list[middle - 1] + list[middle]) / 2;
    }
}
