/// <summary>One side of the open album, or of the page that turns: six places, and at the right the gift instead of the last two.</summary>
public class AlbumPage : Component
{
    private const int Places = 6;
    private const int PlacesOfGift = 2;

    public bool isRight;

    [OptionalReference]
    public CollectionGiftItem? gift;

    private readonly List<PortraitItem> items = [];

    /// <summary>
    /// With the gift shown these are the first four portraits and the gift, otherwise all six
    /// portraits.
    /// </summary>
    public IEnumerable<CollectionItem> Items => gift.Exists() && gift.GameObject.ActiveSelf ? [.. items.Take(Places - PlacesOfGift), gift] : items;

    /// <summary>
    /// Populate must have run, or indexing the empty list throws.
    /// </summary>
    public CollectionItem First => items[0];

    public void Populate(GameObject template)
    {
        // Adds only what is missing, so a second call makes no further places.
        while (items.Count < Places)
            items.Add(Instantiate(template, Transform).GetComponent<PortraitItem>()!);
        // New places are appended after the gift, so it has to be moved to the end again.
        gift.OrNull()?.Transform.SetAsLastSibling();
    }

    /// <param name="isOthersDone">Tells what somebody else has; null in the player's own album.</param>
    public void Show(CollectionData collection, Func<string, bool>? isOthersDone, bool disableButtons)
    {
        // Hidden goals are dropped before the paging, so they leave no gaps. With nine goals to
        // show, the left side gets six, the right side three and three empty places.
        List<string> goals = [.. (collection.GoalIds ?? []).Where(static id => CollectionDataDB.Inst?.GetGoalById(id)?.ShouldShowInCollection() == true)
            .Skip(isRight ? Places : 0).Take(Places)];
        ShowGift(collection, isOthersDone, disableButtons);
        for (var place = 0; place < Places; place++)
        {
            if (place >= goals.Count)
                items[place].InitializeEmpty();
            else if (isOthersDone == null)
                items[place].Initialize(goals[place], false, disableButtons);
            else
                items[place].InitializeForOtherPlayer(goals[place], false, disableButtons, isOthersDone(goals[place]));
        }
    }

    private void ShowGift(CollectionData collection, Func<string, bool>? isOthersDone, bool disableButtons)
    {
        if (!gift.Exists())
            return;
        gift.GameObject.SetActive(collection.hasGift);
        // The gift takes the places at index 4 and 5. Show still fills them but they can't be
        // seen, so a double page with the gift on its right side shows at most 6 + 4 = 10
        // portraits.
        foreach (var covered in items.Skip(Places - PlacesOfGift))
            covered.GameObject.SetActive(!collection.hasGift);
        if (!collection.hasGift)
            return;
        if (isOthersDone == null)
            gift.Initialize(collection, disableButtons);
        else
            gift.InitializeForOtherPlayer(collection, disableButtons, isOthersDone(collection.goalId));
    }
}
