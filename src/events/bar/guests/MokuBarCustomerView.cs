/// <summary>The guests on their seats.</summary>
public class MokuBarCustomerView : Component
{
    /// <summary>In the order of the pictures.</summary>
    private static readonly CustomerOutfit[] Outfits =
    [
        CustomerOutfit.RegularMale, CustomerOutfit.RegularFemale, CustomerOutfit.RegularKid, CustomerOutfit.Cowboy, CustomerOutfit.Dino, CustomerOutfit.Bear,
        CustomerOutfit.Halloween, CustomerOutfit.Samurai, CustomerOutfit.Karate, CustomerOutfit.Christmas,
    ];

    public Image[] miniMokus = [];
    public Sprite[] customerOutfits = [];

    public void InitializeCustomerOutfits(List<MokuBarCustomerConfig> activeCustomers)
    {
        foreach (var (seat, miniMoku) in miniMokus.Index())
        {
            miniMoku.GameObject.SetActive(seat < activeCustomers.Count);
            if (seat < activeCustomers.Count)
                miniMoku.Sprite = customerOutfits[Math.Max(0, Array.IndexOf(Outfits, activeCustomers[seat].customerOutfit))];
        }
    }
}
