namespace Server;

/// <summary>
/// One area of the backend. Every class that derives from this is found by itself and made once,
/// so a new area is a new file in <c>features/</c> and touches no other.
/// </summary>
public abstract class Feature
{
    /// <summary>The area's tables, as steps that each run once, in order. Steps are only ever added.</summary>
    public virtual IReadOnlyList<string> Schema => [];

    /// <summary>Runs after all tables exist.</summary>
    public abstract void Map(Routes routes, Backend backend);

    /// <summary>A player looks into the inbox: what has happened meanwhile that he should hear of?</summary>
    public virtual void SendLetters(Call call, string owner)
    {
    }

    /// <summary>The clock leaps ahead, as it does whenever nobody was here for a while. What can't be righted later without knowing how it was is kept.</summary>
    public virtual void Remember(Store store)
    {
    }

    /// <summary>
    /// The clock was ahead, and tells the right time again. What was noted by it moves back as far, what is over too early goes on, and what was paid stays so.
    /// </summary>
    public virtual void SetBack(Call call, TimeSpan by)
    {
    }

    /// <summary>The clock was behind, and tells the right time again.</summary>
    public virtual void CatchUp(Call call)
    {
    }
}
