using System.Collections;

public interface IShowIndicatorUntilConditionsMet
{
    void Start(Func<bool>[] conditions, Action<bool> response);

    void Start(float time, Func<bool>[] conditions, Action<bool> response);

    void Start(GameObject? owner, Func<bool>[] conditions, Action<bool> response);

    void Start(float time, GameObject? owner, Func<bool>[] conditions, Action<bool> response);

    void Stop();

    void ShowAlert(string title, string message);
}

/// <summary>
/// Shows that the player has to wait until all conditions hold or the time is over, and answers once which it was. With an owner it ends
/// without an answer when that goes.
/// </summary>
public sealed class ShowIndicatorUntilConditionsMet : IShowIndicatorUntilConditionsMet
{
    private const float DefaultTime = 5;

    private readonly ActivityIndicatorHelper indicator = new();
    private CoroutineHandle? check;
    private CoroutineHandle? timer;

    private static IUpdateMgrService UpdateManager => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    public void Start(Func<bool>[] conditions, Action<bool> response) => Start(DefaultTime, null, conditions, response);

    public void Start(float time, Func<bool>[] conditions, Action<bool> response) => Start(time, null, conditions, response);

    public void Start(GameObject? owner, Func<bool>[] conditions, Action<bool> response) => Start(DefaultTime, owner, conditions, response);

    public void Start(float time, GameObject? owner, Func<bool>[] conditions, Action<bool> response)
    {
        Stop();
        if (AreMet(conditions))
        {
            response(true);
            return;
        }
        indicator.ShowIndicator();
        check = UpdateManager.StartSequence(owner, Check(conditions, response));
        // It takes all touches, and must not outlive an owner who goes.
        check.onStopped += indicator.HideIndicator;
        timer = UpdateManager.StartSequence(owner, Time(time, conditions, response));
    }

    public void Stop()
    {
        indicator.HideIndicator();
        check?.Stop();
        timer?.Stop();
        check = timer = null;
    }

    public void ShowAlert(string title, string message) => indicator.ShowAlert(title, message);

    private static bool AreMet(Func<bool>[] conditions) => Array.TrueForAll(conditions, static condition => condition());

    private IEnumerator Check(Func<bool>[] conditions, Action<bool> response)
    {
        // They have just been asked.
        do
            yield return null;
        while (!AreMet(conditions));
        Stop();
        response(true);
    }

    private IEnumerator Time(float time, Func<bool>[] conditions, Action<bool> response)
    {
        yield return time;
        var areMet = AreMet(conditions);
        Stop();
        response(areMet);
    }
}
