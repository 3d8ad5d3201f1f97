namespace Brontal.Ads;

/// <summary>The films of our own network, by their templates. They take turns, also from one start of the program to the next.</summary>
public sealed class FilmList : DataAsset
{
    private const string LastPreference = "Mirandel.Ads.LastFilm";

    public string[] Films = [];

    public static string Next()
    {
        var films = Resources.Load<FilmList>("Brontal/FilmList").Films;
        var next = (Preferences.GetInt(LastPreference, -1) + 1) % films.Length;
        Preferences.SetInt(LastPreference, next);
        return films[next];
    }
}
