using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// The calls that one event of a component triggers, in their order. A routine that a call returns is run. After a call that is to be
/// waited for, the others run once its result has been waited on.
/// </summary>
[Serializable]
public sealed class EventCallback : IWrittenAsText
{
    public SerializedCall[] calls = [];

    /// <summary>Runs the calls; answers the run that waits for the rest, or null if none waits.</summary>
    public CoroutineHandle? Invoke() => Invoke(static call => call.Invoke());

    /// <summary>As <see cref="Invoke()"/>, with an argument for the methods that want one.</summary>
    public CoroutineHandle? Invoke<T>(T firstArgument) => Invoke(call => call.Invoke(firstArgument));

    /// <summary>Runs one call, and waits for nothing.</summary>
    public CoroutineHandle? Invoke(int index)
    {
        if (index >= 0 && index < calls.Length)
            Run(calls[index], calls[index].target.GetGameObject(), static call => call.Invoke());
        return null;
    }

    public void Add(SerializedCall serializedCall) => calls = [.. calls, serializedCall];

    public SerializedCall Add(Action action)
    {
        var call = SerializedCall.CreateFromDelegate(action);
        Add(call);
        return call;
    }

    public void Remove(SerializedCall serializedCall)
    {
        var index = Array.IndexOf(calls, serializedCall);
        if (index >= 0)
            calls = [.. calls.AsSpan(0, index), .. calls.AsSpan(index + 1)];
    }

    void IWrittenAsText.ReadText(ContentNode node, Binder binder)
    {
        foreach (var text in WrittenCall.Split(node.Text!))
            binder.Read(new ContentNode(node.File, node.Line, node.Name, text), typeof(SerializedCall), call => Add((SerializedCall)call!));
    }

    private CoroutineHandle? Invoke(Func<SerializedCall, object?> invoke)
    {
        // A call may take others away while this runs.
        for (int i = 0, count = calls.Length; i < count && i < calls.Length; i++)
        {
            var call = calls[i];
            var target = call.target.GetGameObject();
            var result = Run(call, target, invoke);
            if (call.waitable)
                return Start(target, InvokeContinue(result, i + 1, target, invoke));
        }
        return null;
    }

    private IEnumerator InvokeContinue(object? yieldValue, int startIndex, GameObject? target, Func<SerializedCall, object?> invoke)
    {
        yield return yieldValue;
        for (int i = startIndex, count = calls.Length; i < count && i < calls.Length; i++)
        {
            var call = calls[i];
            var result = Run(call, target, invoke);
            if (call.waitable)
                yield return result;
        }
    }

    private static object? Run(SerializedCall call, GameObject? target, Func<SerializedCall, object?> invoke)
    {
        var result = invoke(call);
        return result is IEnumerator steps ? Start(target, steps) : result;
    }

    private static CoroutineHandle Start(GameObject? target, IEnumerator steps) =>
        UpdateMgr.Inst.StartSequence(target, steps, SequenceType.Normal, true, true);
}
