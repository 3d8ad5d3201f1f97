namespace Server;

/// <summary>Grows with its meals, and is happy for a while after each.</summary>
internal sealed class Animal
{
    private const int Happiest = 2;

    public string Id { get; set; } = "";
    public string Kind { get; set; } = "";
    public string Name { get; set; } = "";
    public bool IsFemale { get; set; }

    /// <summary>Its keeper learns of it when it is grown.</summary>
    public string Rarity { get; set; } = "";
    public int Age { get; set; }

    /// <summary>Since it has this age.</summary>
    public int Meals { get; set; }
    public DateTime HungryAt { get; set; }

    /// <summary>As it was at <see cref="MoodSince"/>; from then on it sinks.</summary>
    public int Mood { get; set; }
    public DateTime MoodSince { get; set; }

    public bool IsReady(SanctuaryRules rules) => Age == rules.Ages.Length - 1 && Meals >= rules.Ages[Age].Meals;

    public float Growth(SanctuaryRules rules) => Math.Min(1, Meals / (float)rules.Ages[Age].Meals);

    /// <summary>How happy it is, and how much of that step is gone.</summary>
    public (int Mood, float Gone) MoodAt(DateTime now, SanctuaryRules rules)
    {
        var steps = Math.Max(0, (now - MoodSince).TotalMinutes / rules.MoodMinutes);
        return steps >= Mood + 1 ? (0, 1) : (Mood - (int)steps, (float)(steps - (int)steps));
    }

    public void Eat(DateTime now, SanctuaryRules rules)
    {
        (Mood, MoodSince) = (Math.Min(Happiest, MoodAt(now, rules).Mood + 1), now);
        HungryAt = now.AddMinutes(rules.Ages[Age].HungryAfterMinutes);
        Meals++;
        if (Age < rules.Ages.Length - 1 && Meals >= rules.Ages[Age].Meals) (Age, Meals) = (Age + 1, 0);
    }
}
