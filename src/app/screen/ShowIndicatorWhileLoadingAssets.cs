/// <summary>
/// Waits for assets through ShowIndicatorUntilConditionsMet and adds the report of a failure. The
/// shorter Start overloads fill in the MISC topic or no owner and end in the longest, which gives
/// no time, so the default of 5 seconds applies. If the conditions still fail then, the player gets
/// an alert and the error is logged before the response hears false.
/// </summary>
public interface IShowIndicatorWhileLoadingAssets
{
    void Start(Func<bool>[] conditions, Action<bool> response);

    void Start(GameObject? owner, Func<bool>[] conditions, Action<bool> response);

    void Start(HOKU.Topic errorTopic, Func<bool>[] conditions, Action<bool> response);

    void Start(HOKU.Topic errorTopic, GameObject? owner, Func<bool>[] conditions, Action<bool> response);

    void Stop();
}

/// <summary>The wait for assets, which tells the player when they don't come.</summary>
public sealed class ShowIndicatorWhileLoadingAssets : IShowIndicatorWhileLoadingAssets
{
    /// <summary>
    /// One wait at a time: a new Start stops the former, whose response is then not called.
    /// </summary>
    private readonly ShowIndicatorUntilConditionsMet indicator = new();

    public void Start(Func<bool>[] conditions, Action<bool> response) => Start(HOKU.Topic.MISC, null, conditions, response);

    public void Start(GameObject? owner, Func<bool>[] conditions, Action<bool> response) => Start(HOKU.Topic.MISC, owner, conditions, response);

    public void Start(HOKU.Topic errorTopic, Func<bool>[] conditions, Action<bool> response) => Start(errorTopic, null, conditions, response);

    public void Start(HOKU.Topic errorTopic, GameObject? owner, Func<bool>[] conditions, Action<bool> response) =>
        indicator.Start(owner, conditions, areLoaded =>
        {
            if (!areLoaded)
            {
                indicator.ShowAlert("error", "error_assetdownload_msg");
                HOKU.Error("Not all assets loaded!", errorTopic);
            }
            response(areLoaded);
        });

    public void Stop() => indicator.Stop();
}
