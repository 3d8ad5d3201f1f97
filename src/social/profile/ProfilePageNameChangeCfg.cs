/// <summary>What another name costs: the first entry is for the first change, the last for all that follow.</summary>
public class ProfilePageNameChangeCfg : DataAsset
{
    public string profilePageTitle = "";
    public NameChangeCost[] nameChangeCosts = [];

    [Serializable]
    public class NameChangeCost
    {
        /// <summary>A key of the texts.</summary>
        public string msg = "";
        public long cost;
    }
}
