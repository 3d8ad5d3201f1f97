using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// One script with all that is evaluated inside it, also after a pause. Each part of it is evaluated on its own; here they tell each other how
/// a block was left, and where the last value came from.
/// </summary>
internal sealed class ScriptRun
{
    public bool Returned { get; set; }

    /// <summary>Left at a yield: the rest is still to come.</summary>
    public bool Yielded { get; set; }

    public bool Broke { get; set; }

    public bool Continued { get; set; }

    public TargetAndMemberInfo LastPlace { get; set; }

    public bool LeavesBlock => Returned || Broke || Continued;

    /// <summary>An error is logged and leaves no value; whatever this is a part of goes on with that.</summary>
    public object? Eval(string command, object? target, Type? expectedType, int startIndex, int endIndex)
    {
        Broke = Continued = false;
        LastPlace = default;
        try
        {
            return new Evaluation(this, command, target.OrNull(), expectedType, startIndex, endIndex).Run();
        }
        catch (Exception exception) when (!ReflectionUtil.Eval_allowThrow)
        {
            var text = command[startIndex..Math.Max(startIndex, endIndex)];
            Log.Exception(new InvalidOperationException($"Evaluation Error: {text} --->", exception));
            return NoValue.Inst;
        }
    }

    /// <summary>
    /// The rest of a script, once what it waits for is over. A loop gives the place behind it as well, in case the rest of its body breaks it.
    /// </summary>
    public IEnumerator EvalAfter(object? yieldInstruction, string command, object? target, int startIndex, int endIndex, int behindLoop = -1)
    {
        yield return yieldInstruction;
        if (Returned && !Yielded || (Broke || Continued) && behindLoop < 0)
            yield break;
        var start = Broke ? behindLoop : startIndex;
        Returned = Yielded = false;
        if (Eval(command, target, null, start, endIndex) is CoroutineHandle chain && Yielded)
            yield return chain;
    }
}
