/// <summary>The looks of one downloadable card type.</summary>
public class CardGraphicsConfig : ValidatedScriptableObjectWithAssetRefs
{
    public List<CardGraphicsData> cardGraphicsData = [];

    [Serializable]
    public class CardGraphicsData
    {
        public CardGlobals.ExCardType cardType;
        public Material? backMaterial;
        public Material? frontMaterial;
        public Material? backIconMaterial;
    }
}
