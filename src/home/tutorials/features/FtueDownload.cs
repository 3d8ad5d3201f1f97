using System.Collections;

/// <summary>Waits for what a feature brings along; the player sees that he has to wait, and why nothing came in the end.</summary>
internal static class FtueDownload
{
    public static IEnumerator Wait(Func<bool> hasCome, float timeout, string complaint, FtueType type)
    {
        var indicator = new ActivityIndicatorHelper();
        yield return new RunAfterCurrentCoroutine(_ => indicator.HideIndicator());
        indicator.ShowIndicator();
        for (var left = timeout; !hasCome(); left -= Clock.Delta)
        {
            if (left <= 0)
            {
                indicator.HideIndicator();
                HOKU.Error(complaint, HOKU.Topic.FTUE, type.ToString());
                indicator.ShowAlert("ERROR", "Please try again.");
                yield break;
            }
            yield return null;
        }
    }
}
