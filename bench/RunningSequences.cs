using System.Collections;
using Kivu.Utils.Threading;

namespace Bench;

/// <summary>Ten thousand routines under way: some run every frame, some wait for a time, some for another routine.</summary>
internal sealed class RunningSequences : IBenchScene
{
    private const int Count = 10_000;

    public string Name => "10,000 sequences";

    public void Build()
    {
        var scheduler = new UpdateMgr(new JobManagerService(), new RealTime.RealTimeService());
        for (var i = 0; i < Count; i++)
            scheduler.StartSequence((i % 3) switch
            {
                0 => EachFrame(),
                1 => WaitFor(float.MaxValue),
                _ => WaitFor(EachFrame()),
            });
    }

    public void Step(int frame)
    {
    }

    private static IEnumerator EachFrame()
    {
        while (true)
            yield return null;
    }

    private static IEnumerator WaitFor(object value)
    {
        yield return value;
    }
}
