/// <summary>Fetches the pictures of an event's drinks and fruit before they are needed.</summary>
public static class MokuBarImageDownloader
{
    private static readonly HashSet<string> downloadsSet = [];

    public static void TryDownloadImagesForActiveEvent(IMokuBarConfigWrapper configWrapper)
    {
        foreach (var customer in Services.Of<IMokuBarCustomerSyncService>().GetAllCustomersConfigDataForActiveEvent())
        {
            TryToDownloadImage(configWrapper.GetRecipeConfigForId(customer.recipeId)?.recipeImageUrl);
            foreach (var ingredient in configWrapper.GetIngredientsConfigForRecipe(customer.recipeId))
                TryToDownloadImage(ingredient.ingredientImageUrl);
        }
    }

    /// <summary>Each name once in a run, whatever came of it.</summary>
    public static void TryToDownloadImage(string? url)
    {
        var name = url?.Split('/')[^1];
        if (string.IsNullOrEmpty(name) || !downloadsSet.Add(name))
            return;
        UrlToUIImage.PreCacheImage(url, Services.Of<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>().ImageCacheExpirationDays, null,
            () => HOKU.Error("MokuBarImageDownloadingService => Failed to download image for imageName and url ", HOKU.Topic.MOKU_BAR, name, url),
            MokuBarConfigWrapper.GAME_MODE_KEY);
    }
}
