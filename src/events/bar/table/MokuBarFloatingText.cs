/*
 * Shows a rising picture for a collected fruit. Once the single view is loaded, the spawner looks
 * up the fruit's configuration and hands it over. The view copies its template, and a sequence for
 * each copy waits its turn, downloads the picture, lifts the copy and destroys it. All copies
 * share nextRise, which keeps them apart.
 */
using System.Collections;

public interface IMokuBarFloatingTextSpawner
{
    void TryShowFruitPlusOneFloatingText(IngredientType type);
}

/// <summary>Says "+1" where a fruit has landed.</summary>
public sealed class MokuBarFloatingTextSpawner(IMokuBarConfigWrapper configWrapper) : IMokuBarFloatingTextSpawner
{
    private const string ERROR_FRUIT_COLLECT_FLOATING_TEXT = "Failed to load fruit collection floating text";

    public void TryShowFruitPlusOneFloatingText(IngredientType type) => MokuBarFloatingTextView.LoadAndCall(view =>
    {
        if (view.Exists())
            view.TryShowIngredientPlusOneText(configWrapper.GetIngredientConfigForType(type));
        else
            HOKU.Error(ERROR_FRUIT_COLLECT_FLOATING_TEXT, HOKU.Topic.MOKU_BAR, $"{type}");
    }, callOnFailure: false, activityIndicator: false);
}

public class MokuBarFloatingTextView : Component
{
    private const float FLOATING_TEXT_ANIMATED_LOCAL_HEIGHT = 50;
    private const float Seconds = 0.5f;
    private const float Apart = 0.35f;

    public UrlToUIImage? ingredientImage;

    /// <summary>Each fruit gets a copy, for several may land at once.</summary>
    public GameObject? fruitPointGroup;

    private double nextRise;

    public static void LoadAndCall(Action<MokuBarFloatingTextView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarFloatingTextView>.Use(action, callOnFailure, activityIndicator);

    public void TryShowIngredientPlusOneText(MokuBarIngredientConfig? ingredient)
    {
        // Trash space, a missing configuration and an empty picture address end here, before a
        // copy is made or a turn is taken.
        if (!IsIngredientConfigValid(ingredient))
            return;
        var point = Instantiate(fruitPointGroup!, Transform);
        var picture = point.GetComponentInChildren<UrlToUIImage>(true)!;
        picture.url = ingredient!.ingredientImageUrl;
        // Each copy books the next free turn. Three calls at time 10 with nothing pending wait 0,
        // 0.35 and 0.7 and leave nextRise at 11.05; a call after that waits 0 again.
        var wait = Math.Max(0, nextRise - Clock.Time);
        nextRise = Clock.Time + wait + Apart;
        UpdateMgr.Inst.StartSequence(GameObject, DoRise());

        IEnumerator DoRise()
        {
            yield return (float)wait;
            point.SetActive(true);
            // The rise begins only after the download, so a slow picture delays it without cutting
            // it short. The booked gap lies between the waits, not necessarily between the rises.
            yield return picture.DownloadImage();
            var from = point.Transform.LocalPosition;
            for (var t = 0f; t < Seconds; t += Clock.Delta)
            {
                // Worked out from the starting place and not added up, so the height at t = 0.25
                // is 25 at any frame rate.
                point.Transform.LocalPosition = from + new Vector3(0, FLOATING_TEXT_ANIMATED_LOCAL_HEIGHT * t / Seconds, 0);
                yield return null;
            }
            Destroy(point);
        }
    }

    public static bool IsIngredientConfigValid(MokuBarIngredientConfig? ingredient) =>
        ingredient is { ingredientImageUrl.Length: > 0, ingredientType: not IngredientType.TrashSpace };

    protected override void OnCreated()
    {
        if (Sole<MokuBarFloatingTextView>.Claim(this))
            GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<MokuBarFloatingTextView>.Leave(this);
}
