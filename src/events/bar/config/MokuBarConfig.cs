public interface IMokuBarConfigSO
{
    bool IsFeatureEnabled { get; }

    PlayfieldData? MokuBarPlayfield { get; }

    GameObject? FruitCardPrefab { get; }

    MokuBarEventConfig[] MokuBarEventConfig { get; }

    MokuBarCustomerConfig[] MokuBarCustomerConfig { get; }

    MokuBarRecipeConfig[] MokuBarRecipeConfig { get; }

    MokuBarIngredientConfig[] MokuBarIngredientConfig { get; }

    MokuBarIngredientProbabilityConfig[] MokuBarIngredientProbabilityConfig { get; }
}

/// <summary>The beach bar: when it is open, who comes, what they drink, and which fruit lies under the cards.</summary>
public class MokuBarConfig : DataAsset, IMokuBarConfigSO
{
    public bool isFeatureEnabled;

    /// <summary>36 cards in three rows, none over another.</summary>
    public PlayfieldData? mokuBarPlayfield;
    public GameObject? mokuBarGameFruitCardPrefab;
    public MokuBarEventConfig[] eventConfig = [];
    public MokuBarCustomerConfig[] customerConfig = [];
    public MokuBarRecipeConfig[] recipesConfig = [];
    public MokuBarIngredientConfig[] ingredientsConfig = [];
    public MokuBarIngredientProbabilityConfig[] ingredientProbabilityConfig = [];

    public bool IsFeatureEnabled => isFeatureEnabled;

    public PlayfieldData? MokuBarPlayfield => mokuBarPlayfield;

    public GameObject? FruitCardPrefab => mokuBarGameFruitCardPrefab;

    public MokuBarEventConfig[] MokuBarEventConfig => eventConfig;

    public MokuBarCustomerConfig[] MokuBarCustomerConfig => customerConfig;

    public MokuBarRecipeConfig[] MokuBarRecipeConfig => recipesConfig;

    public MokuBarIngredientConfig[] MokuBarIngredientConfig => ingredientsConfig;

    public MokuBarIngredientProbabilityConfig[] MokuBarIngredientProbabilityConfig => ingredientProbabilityConfig;
}

[Serializable]
public class MokuBarEventConfig
{
    public string eventId = "";
    public string startTimeStr = "";
    public string endTimeStr = "";
    public int minLevelReq;
    public int entryCostPerLevel;

    /// <summary>The games take them in turn.</summary>
    public int[] levelTimerDataInSeconds = [];

    /// <summary>In the order in which they come.</summary>
    public string[] customerIds = [];
    public string[] ingredientProbabilityGroupIds = [];
    public string finalRewardId = "";
}

[Serializable]
public class MokuBarCustomerConfig
{
    public string customerId = "";
    public string recipeId = "";
    public string rewardId = "";
    public DifficultyType difficultyType;
    public CustomerType customerType;
    public CustomerOutfit customerOutfit;

    public MokuBarCustomerConfig()
    {
    }

    public MokuBarCustomerConfig(string customerId, string recipeId = "") => (this.customerId, this.recipeId) = (customerId, recipeId);
}

[Serializable]
public class MokuBarRecipeConfig
{
    public string recipeId = "";
    public string recipeTitleText = "";
    public string[] ingredientIds = [];
    public string recipeImageUrl = "";
}

/// <summary>So much of one fruit. Two are the same if the fruit is.</summary>
[Serializable]
public class MokuBarIngredientConfig : IEquatable<MokuBarIngredientConfig>
{
    public string ingredientId = "";
    public IngredientType ingredientType;
    public int count;
    public string ingredientImageUrl = "";

    public MokuBarIngredientConfig()
    {
    }

    public MokuBarIngredientConfig(IngredientType ingredientType, string ingredientImageUrl = "") =>
        (this.ingredientType, this.ingredientImageUrl) = (ingredientType, ingredientImageUrl);

    public bool Equals(MokuBarIngredientConfig? other) => other?.ingredientType == ingredientType;

    public override bool Equals(object? obj) => Equals(obj as MokuBarIngredientConfig);

    public override int GetHashCode() => ingredientType.GetHashCode();
}

/// <summary>How likely a fruit lies under the cards of a game. Small ones share a hundred among the cards that the others leave free.</summary>
[Serializable]
public class MokuBarIngredientProbabilityConfig
{
    public string fruitGroupId = "";
    public IngredientType ingredientType;
    public bool isSmallestFruitSize;

    /// <summary>In percent: of the first one, of the second.</summary>
    public int[] fruitChances = [];
}

public enum IngredientType
{
    Watermelon = 0,
    Lemon = 1,
    Strawberry = 2,
    Papaya = 3,
    Lychee = 4,
    Cherries = 5,
    Lime = 6,
    Kiwi = 7,
    Starfruit = 8,
    GojiBerries = 9,
    AcaiBerries = 10,
    HerbSprig = 11,
    Coconut = 12,
    Guava = 13,
    Bananas = 14,
    Pineapple = 15,

    /// <summary>No fruit at all.</summary>
    TrashSpace = 16,
}

/// <summary>The cards that a fruit lies under, first those across.</summary>
public enum IngredientSize
{
    OneByOne = 0,
    OneByTwo = 1,
    TwoByOne = 2,
    TwoByTwo = 3,
    TwoByThree = 4,
    ThreeByTwo = 5,
}

public enum DifficultyType
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}

public enum CustomerType
{
    MokuMan = 0,
    MokuWoman = 1,
    MokuKid = 2,
}

public enum CustomerOutfit
{
    RegularMale = 0,
    RegularFemale = 1,
    RegularKid = 2,
    Cowboy = 3,
    Samurai = 4,
    Bear = 5,
    Karate = 6,
    Halloween = 7,
    Dino = 8,
    Christmas = 9,
}
