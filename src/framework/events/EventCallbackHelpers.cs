/// <summary>Calls that scenes put between others: waits, scripts, and the end of an object.</summary>
[ExposeStaticMethodsAsEvents(false)]
public static class EventCallbackHelpers
{
    public static void DebugPrint(string message)
    {
    }

    /// <summary>
    /// Returns at once; the number is the result that a waiting EventCallback yields.
    /// </summary>
    [Waitable(true)]
    public static float WaitForSeconds(float time) => time;

    /// <summary>
    /// Evaluates just as WaitForEvaluate does; only the Waitable mark differs.
    /// </summary>
    [Waitable(false)]
    public static object? Evaluate(string command, EngineObject? target) => ReflectionUtil.Eval(command, target);

    [Waitable(true)]
    public static object? WaitForEvaluate(string command, EngineObject? target) => ReflectionUtil.Eval(command, target);

    [Waitable(true)]
    public static object? WaitForNextFrame() => null;

    /// <summary>
    /// The length is drawn anew at each call, before the wait begins.
    /// </summary>
    [Waitable(true)]
    public static float WaitForRandomSeconds(float minTime, float maxTime) => Chance.Range(minTime, maxTime);

    public static void DebugPause()
    {
    }

    public static void DestroyGameObject(GameObject? go) => EngineObject.Destroy(go);
}
