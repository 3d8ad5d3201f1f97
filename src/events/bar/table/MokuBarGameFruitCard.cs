/*
 * Holds the kind, size and collected state of one thing below the cards, and moves or fades its
 * picture. The spawner calls Become on a new copy and links it with the cards above; it counts as
 * uncovered once that list is empty. FlyTo carries it to a target and PlayFadeAnim fades it in
 * place, both as sequences on its own GameObject.
 */
using System.Collections;

/// <summary>What lies below the cards of the bar's table: a fruit, under one card or several, or nothing.</summary>
public class MokuBarGameFruitCard : Card
{
    /// <summary>By the fruit's number.</summary>
    public SpriteRenderer[] fruitGraphicsArray = [];

    [OptionalReference]
    public GameObject? fxFruitTrail;

    [NotStored]
    public IngredientType ingredientType;

    [NotStored]
    public IngredientSize ingredientSize;

    [NotStored]
    public bool collected;

    private CoroutineHandle? flight;

    /// <summary>
    /// Also true before any card has been linked, so the links must be made before this is asked.
    /// </summary>
    public bool IsUncovered => cardsCoveringThisCard.Count == 0;

    public bool IsRealFruit => ingredientType != IngredientType.TrashSpace;

    /// <summary>
    /// Null for trash space and for a number outside the array, in which case Become switches all
    /// pictures off and PlayFadeAnim does nothing.
    /// </summary>
    private SpriteRenderer? Graphic => IsRealFruit ? fruitGraphicsArray.ElementAtOrDefault((int)ingredientType) : null;

    public void Become(IngredientType type, IngredientSize size)
    {
        (cardType, ingredientType, ingredientSize, collected, faceUp) = (CardType.MokuBarFruit, type, size, false, false);
        foreach (var graphic in fruitGraphicsArray)
            graphic.GameObject.SetActive(graphic == Graphic);
    }

    public void SetFruitTrailFxActive(bool isActive) => fxFruitTrail.OrNull()?.SetActive(isActive);

    /// <summary>To a place of the interface; it ends there, whatever ends it.</summary>
    public void FlyTo(Func<Vector3> target, Action arrived)
    {
        const float rest = 0.5f;
        flight = UpdateMgr.Inst.StartSequence(GameObject, DoFly());
        flight.onStopped += () =>
        {
            // Called ahead of the existence check, so a card that is gone when its flight stops
            // still reports its arrival.
            arrived();
            if (!this.Exists())
                return;
            SetFruitTrailFxActive(false);
            Transform.LocalScale = Vector3.zero;
        };

        IEnumerator DoFly()
        {
            yield return rest;
            SetFruitTrailFxActive(true);
            var (from, size) = (Transform.Position, Transform.LocalScale);
            for (var t = 0f; t < 1; t += Clock.Delta)
            {
                var lift = 0.5f * MathF.Sin(MathF.PI * t);
                // The target is asked for each frame, so a moving one is followed. At t = 0.5 the
                // card has gone a quarter of the way and the lift is at its peak of 0.5.
                Transform.Position = from + (target() - from) * (t * t) + new Vector3(0, lift, -lift);
                // Shrinks over the last stretch only: at t = 0.85 the card has half its size.
                if (t > 0.7f)
                    Transform.LocalScale = size * ((1 - t) / 0.3f);
                yield return null;
            }
        }
    }

    public void PlayFadeAnim()
    {
        if (Graphic is { } graphic)
            UpdateMgr.Inst.StartSequence(GameObject, DoFade());

        IEnumerator DoFade()
        {
            var from = graphic.Color.a;
            for (var t = 0f; t < 1; t += Clock.Delta)
            {
                graphic.Color = graphic.Color with { a = from * (1 - t) };
                yield return null;
            }
            // The loop ends with t still below 1 and leaves a trace of the picture; this removes
            // it.
            graphic.Color = graphic.Color with { a = 0 };
        }
    }
}
