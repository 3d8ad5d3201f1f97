using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>A lesson within a game. However it ends, the table is the player's again, and a game won leads on to the next lesson.</summary>
/// <param name="successor">Null if the player's place in the course stays.</param>
public abstract class TableLesson(IUpdateMgrService updateMgr, LorvaneFtueType? successor) : ITutorialSequence
{
    protected const int WholeGame = int.MaxValue;
    protected const int MovesUntilHint = 3;

    private const float WinCheck = 2;

    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(Run(new LessonTable(LorvaneFtueSequenceController.Inst!, Lorvane.Inst!)));

    protected abstract IEnumerator Teach(LessonTable table);

    protected virtual void End(LessonTable table)
    {
        table.Guide.Hide();
        table.StartClock();
        table.Allow(cards: true, stock: true);
        if (table.Game.WonGame())
            Advance(table);
    }

    protected void Advance(LessonTable table) => table.Advance(successor);

    protected IEnumerator AdvanceWhenWon(LessonTable table)
    {
        while (table.Game.isPlayingGame)
            yield return WinCheck;
        if (table.Game.WonGame())
            Advance(table);
    }

    private IEnumerator Run(LessonTable table)
    {
        yield return new RunAfterCurrentCoroutine(reason =>
        {
            if (reason is not UpdateManagerShutdownException && !table.IsGone)
                End(table);
        });
        for (var steps = Teach(table); steps.MoveNext();)
            yield return steps.Current;
    }
}
