namespace Server;

/// <summary>
/// One of the things that clubs do. Every class that derives from this is found by itself and made once; what it has to remember are the club's counts
/// (<see cref="Club.this"/>).
/// </summary>
internal abstract class Pastime
{
    /// <summary>When the next thing happens by itself, whoever is there.</summary>
    public virtual DateTimeOffset Due(Club club) => DateTimeOffset.MaxValue;

    public virtual void Happen(Club club)
    {
    }

    /// <summary>Somebody has played and now does his share.</summary>
    public virtual void Share(Club club, Member who, int games)
    {
    }
}
