/// <summary>What another name costs: the first entry is for the first change, the last for all that follow.</summary>
public class ProfilePageNameChangeCfg : DataAsset
{
    public string profilePageTitle = "";
    public NameChangeCost[] nameChangeCosts = [];

    /// <summary>What the player's next one costs; null when nobody may change it.</summary>
    public NameChangeCost? NextFor(PlayerData player) => nameChangeCosts.ElementAtOrDefault(Math.Min(player.nameChangeCount, nameChangeCosts.Length - 1));

    [Serializable]
    public class NameChangeCost
    {
        /// <summary>A key of the texts.</summary>
        public string msg = "";
        public long cost;
    }
}
