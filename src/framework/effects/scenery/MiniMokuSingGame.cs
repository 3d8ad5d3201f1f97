/// <summary>Who touches the singers in the right order hears the big one sing. Then they want another order.</summary>
public sealed class MiniMokuSingGame : Component
{
    /// <summary>
    /// Ids run from 0 to 2, because the upper end of the range is left out when a new order is
    /// drawn.
    /// </summary>
    private const int Singers = 3;

    public Animator? Kahuna;

    [NotStored]
    public int count;

    [NotStored]
    public List<int> combo = [];

    public static MiniMokuSingGame? Inst { get; private set; }

    public void CheckCombo(int id)
    {
        // Before the first step the order is empty, so a touch ends here. A wrong touch also loses
        // its own turn: with 0, 2, 1 wanted, touching 0, 0, 2, 1 fails, since the second 0 only
        // resets the count.
        if (count >= combo.Count || id != combo[count])
        {
            count = 0;
            return;
        }
        if (++count < combo.Count)
            return;
        AnimatorHelper.PlayAnimation(Kahuna, "sing");
        Jukebox.InstNoCreate?.PlaySFX("SFX_kahuna_ahh");
        count = 0;
        // Each place is drawn on its own, so an id may come twice, as in 1, 1, 0.
        for (var i = 0; i < combo.Count; i++)
            combo[i] = Chance.Range(0, Singers);
    }

    protected override void OnCreated()
    {
        // The first living instance keeps the place, and only that one gives it up when destroyed.
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnFirstStep() => combo = [0, 2, 1];

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
