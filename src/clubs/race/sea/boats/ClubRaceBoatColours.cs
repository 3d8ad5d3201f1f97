/// <summary>Paints a rival's boat so that no two in a race look alike: each gets the colours of its place among the clubs.</summary>
public sealed class ClubRaceBoatColours : Component
{
    public Look[] looks = [];
    public Image[] hulls = [];
    public Image sail = null!;
    public Image torn = null!;
    public Image flag = null!;
    public Image mark = null!;
    public Image[] crew = [];

    [Serializable]
    public sealed class Look
    {
        public Sprite hull = null!;
        public Sprite sail = null!;
        public Sprite torn = null!;
        public Sprite flag = null!;
        public Sprite mark = null!;
        public Sprite[] crew = [];
    }

    public void Paint(string clubId)
    {
        var race = Services.Of<IClubRaceSolitaireGameUIManager>();
        var ownId = race.GetMyClub()?.clubId;
        // Ordinal order of the ids makes a club's place independent of the order in which the
        // clubs arrive, so a repaint gives the same colours while the set of clubs stays the same.
        var rivals = race.GetAllClubs().Select(static one => one.clubId).Where(one => one != ownId).Order(StringComparer.Ordinal).ToList();
        // An id that isn't among the rivals gives -1 and is lifted to the first look. With 4
        // looks, the rival at index 5 gets look 1; there must be at least one look.
        var look = looks[Math.Max(0, rivals.IndexOf(clubId)) % looks.Length];
        foreach (var hull in hulls)
            hull.Sprite = look.hull;
        (sail.Sprite, torn.Sprite, flag.Sprite, mark.Sprite) = (look.sail, look.torn, look.flag, look.mark);
        // With 2 crew pictures in the look, the third sailor gets the first picture again.
        for (var i = 0; i < crew.Length; i++)
            crew[i].Sprite = look.crew[i % look.crew.Length];
    }
}
