namespace Server;

/// <summary>
/// Who has played reads what is new, and may say something about it. Who is spoken to answers when it reaches him. Nothing is said twice in a month: who
/// finds no words left stays silent.
/// </summary>
internal sealed class Talking : Pastime
{
    /// <summary>How often people answer each other, and like what they read.</summary>
    private const double Answering = 0.7, Liking = 0.1, LikingPlayer = 0.15;

    /// <summary>After so many hours of silence everybody speaks as much as he likes to, and before that less.</summary>
    private const double LongSilence = 6;

    /// <summary>Who finds no new words for so many things says nothing.</summary>
    private const int Thoughts = 8;

    private const int Crowd = 4;

    /// <summary>How much rather people say what only they would say.</summary>
    private const double Own = 1.3;

    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(10), News = TimeSpan.FromDays(1), HalfForgotten = TimeSpan.FromHours(4);

    public override DateTimeOffset Due(Club club) => club.Promises.Count == 0 ? DateTimeOffset.MaxValue : club.Promises[0].Time;

    public override void Happen(Club club)
    {
        var promise = club.Promises[0];
        club.Promises.RemoveAt(0);
        var deed = club.Diary.Latest.TakeWhile(one => one.Time > club.Now - News).FirstOrDefault(one => one.Id == promise.Deed);
        if (deed == null) return;
        if (club.Find(promise.Who) is { } who) Speak(club, who, deed);
        else if (deed.Kind == Comings.Invited && club.Members.Count < ClubRecord.MostMembers) club.Welcome(promise.Who);
    }

    public override void Share(Club club, Member who, int games)
    {
        var silence = club.Now - (club.Chat.Latest.FirstOrDefault()?.Time ?? default);
        var talkative = Math.Max(Math.Pow(who.Person!.Trait("talks"), 2), 1.0 / club.Members.Count);
        if (silence < Pause || club.Customs.IsNight(club.Now) || club.Roll("talks", who) >= talkative * Math.Min(1, silence.TotalHours / LongSilence)) return;
        var since = who.LastSeen > club.Now - News ? who.LastSeen : club.Now - News;
        var matters = new HashSet<string>();
        var thoughts = new List<Thought>();
        foreach (var deed in club.Diary.Latest.TakeWhile(one => one.Time > since))
            if (club.Chat.Voices.Has(SubjectOf(deed, who)) && (Topic.Of(deed).Matter is not { } matter || matters.Add(matter)))
                thoughts.Add(new Thought(deed, WorthOf(club, deed, who) * Dice.Roll("topic", who.Person.Number, deed.Id)));
        thoughts.Sort(static (one, other) => other.Worth.CompareTo(one.Worth));
        _ = thoughts.Take(Thoughts).Any(one => Speak(club, who, one.Deed));
    }

    /// <summary>The player writes something.</summary>
    public static Chat.Line Hear(Club club, Member player, string text)
    {
        var meaning = club.Chat.Voices.MeaningOf(text);
        var deed = club.Note(meaning == Sailing.Question && Sailing.IsOut(club) ? Sailing.Answered : meaning, player.Id);
        var line = club.Chat.Write(club.Now, player.Id, deed, "", text);
        Expect(club, deed, club.Roll("answers") < 0.4 ? 2 : 1);
        return line;
    }

    /// <summary>People answer a deed soon: those first whom it finds near the game.</summary>
    public static void Expect(Club club, Deed deed, int answers)
    {
        var promises = new List<Promise>();
        foreach (var who in club.Members)
            if (who.Person != null && who.Id != deed.Who && (deed.Whom == "" || who.Id == deed.Whom) && !club.Promises.Exists(one => one.Who == who.Id))
                promises.Add(new Promise(AnswerTime(club, who.Person, deed), who.Id, deed.Id));
        promises.Sort();
        club.Promises.AddRange(promises.Take(answers));
        club.Promises.Sort();
    }

    /// <summary>Says something about a deed, if there is anything left to say.</summary>
    public static bool Speak(Club club, Member who, Deed deed)
    {
        if (club.Chat.Latest.FirstOrDefault() is { } last && last.Who == who.Id && last.Time > club.Now - Pause) return false;
        var said = club.Chat.About(deed).ToList();
        if (said.Exists(one => one.Who == who.Id)) return false;
        if (who.Id != deed.Who && said.Count(one => one.Who != deed.Who) >= Topic.Of(deed).Speakers) return false;

        var (temper, other) = (Temper.Of(who.Person!), who.Id == deed.Who ? deed.Whom : deed.Who);
        var (canName, mustName, isCrowd) = (club.HasName(other), IsLate(club, deed), club.Members.Count >= Crowd);
        var saying = club.Chat.Fresh(SubjectOf(deed, who), club.Now)
            .Where(one => one.Fits(temper, deed.Number) && (one.NamesOther ? canName : !mustName) && (isCrowd || !one.IsForCrowd))
            .MaxBy(one => club.Roll(one.Id, who) * (one.IsPersonal ? Own : 1));
        if (saying == null) return false;
        club.Chat.Write(club.Now, who.Id, deed, saying.Id);
        if (saying.Does != null && club.Roll("answer") < Answering) Expect(club, club.Note(saying.Does, who.Id, 0, other), 1);
        return true;
    }

    /// <summary>Who likes a line, and how: of those who have played since, each by his nature.</summary>
    public static IEnumerable<(string Mood, string Who, DateTimeOffset Time)> ReactionsTo(Club club, Chat.Line line)
    {
        var liking = line.Pattern == "" && line.Deed.Kind != "" ? LikingPlayer : Liking;
        var mood = club.Chat.Voices.Find(line.Pattern)?.Does == "joked" ? "Laugh" : Topic.Of(line.Deed).Mood;
        foreach (var who in club.Members)
            if (who.Person is { } person && who.Id != line.Who && who.Since < line.Time && Dice.Roll("likes", person.Number, line.Id) < liking
                && person.Answers("reads", line.Time) is { } time && time <= club.Now)
                yield return (mood != Topic.Sad && Dice.Roll("simply", person.Number, line.Id) < 0.4 ? "Like" : mood, who.Id, time);
    }

    /// <summary>What the voices call it, from this person's side.</summary>
    private static string SubjectOf(Deed deed, Member who) => deed.Kind + (who.Id == deed.Who ? " own" : who.Id == deed.Whom ? " mine" : " seen");

    /// <summary>People like to speak of what was done for them, of the player, and of what is new and not on everybody's lips.</summary>
    private static double WorthOf(Club club, Deed deed, Member who)
    {
        var worth = deed.Whom == who.Id ? 20 : Topic.Of(deed).Worth * (club.Find(deed.Who) is { Person: null } ? 3 : 1);
        var alike = club.Chat.Latest.TakeWhile(one => one.Time > club.Now - News).Count(one => one.Deed.Kind == deed.Kind);
        return worth / (1 + alike) / (1 + (club.Now - deed.Time) / HalfForgotten);
    }

    /// <summary>Whether others have spoken since somebody said it. Then an answer must tell whom it's for.</summary>
    private static bool IsLate(Club club, Deed deed) =>
        club.Chat.Latest.TakeWhile(one => one.Time >= deed.Time).ToList() is [_, .., var first] && first.Who == deed.Who && first.Time == deed.Time;

    /// <summary>By night, only a player who is awake finds company. Nobody gets up for it.</summary>
    private static DateTimeOffset AnswerTime(Club club, Person who, Deed deed)
    {
        var time = who.Answers("speak", club.Now)!.Value;
        return time < club.Now + Pause && club.Find(deed.Who) is { Person: null } ? time : club.Customs.ByDay(time);
    }

    private sealed record Thought(Deed Deed, double Worth);
}
