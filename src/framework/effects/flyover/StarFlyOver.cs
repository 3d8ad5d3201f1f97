/*
 * Shows a star, moves it and hides it again. SpawnStar places it and makes it active; the caller
 * then runs Fly as a coroutine, which hides the star and calls onFinish once its last leg is over.
 * Flight and bounce both go through Move, which turns the share of elapsed time into an eased
 * place.
 */
using System.Collections;

/// <summary>One star that flies from place to place, may bounce back a little, and goes.</summary>
public class StarFlyOver : Component
{
    private static readonly Vector2 BounceScatter = new(1.5f, 0.5f);

    public float flyTime = 1;
    public float bounceTime = 0.5f;

    /// <summary>How far back the bounce goes; 1 is the whole way.</summary>
    public float bounceFactor = 0.5f;

    /// <summary>An easing by its name.</summary>
    public string easeFunc = "linear";
    public Animator? animator;

    public float TotalFlyTime => flyTime;

    public void SpawnStar(Vector3 startPosition)
    {
        Transform.Position = startPosition;
        GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "Show");
    }

    /// <summary>The caller runs the flight.</summary>
    public IEnumerator Fly(Vector3 startPosition, Vector3 endPosition, bool bounce, Action? onFinish)
    {
        AnimatorHelper.PlayAnimation(animator, "FlyUp");
        for (var elapsed = 0f; elapsed < flyTime;)
        {
            // Time is added before the move, so the last pass reaches a share of 1 or more, which
            // Move cuts to 1.
            elapsed += Clock.Delta;
            Move(startPosition, endPosition, elapsed / flyTime);
            yield return null;
        }
        if (bounce)
        {
            Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_ball_bounce");
            // Flying from x 0 to x 10 with a factor of 0.5 gives 5, which the scatter then shifts
            // to between 3.5 and 6.5.
            var bouncePoint = endPosition - (endPosition - startPosition) * bounceFactor;
            bouncePoint.x += Chance.Range(-BounceScatter.x, BounceScatter.x);
            bouncePoint.y += Chance.Range(-BounceScatter.y, BounceScatter.y);
            for (var elapsed = 0f; elapsed < bounceTime;)
            {
                elapsed += Clock.Delta;
                AnimatorHelper.PlayAnimation(animator, "BounceOff");
                Move(endPosition, bouncePoint, elapsed / bounceTime);
                yield return null;
            }
        }
        GameObject.SetActive(false);
        onFinish?.Invoke();
    }

    protected override void OnDisabled() => GameObject.SetActive(false);

    /// <summary>
    /// Slerp swings the place around the origin, so the path is an arc unless both ends lie in line
    /// with it.
    /// </summary>
    private void Move(Vector3 from, Vector3 to, float share) =>
        Transform.Position = Vector3.Slerp(from, to, Eases.Of(easeFunc)(MathUtil.Min(share, 1)));
}
