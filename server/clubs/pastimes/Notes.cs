namespace Server;

/// <summary>Whoever owns a club pins up a word of his own, and after some weeks another one.</summary>
internal sealed class Notes : Pastime
{
    private const string Latest = "owner's word";
    private const int Weeks = 2;

    public override void Share(Club club, Member who, int games)
    {
        // The first week counts as the first word.
        var word = Week.Of(club.Now).Count / Weeks + 1;
        if (who.Id != club.Record.Owner || club[Latest] == word) return;
        club[Latest] = word;
        club.Record.Pin(who.Person!, word, club.Now);
    }
}
