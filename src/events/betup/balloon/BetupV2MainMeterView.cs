using System.Collections;

/// <summary>A mast with the prizes on its leaves. Light climbs up in it with the points, and the balloon beside it.</summary>
public class BetupV2MainMeterView : Component
{
    /// <summary>From one mark to the next.</summary>
    public float step = 132;

    public RectTransform? content;
    public ScrollView? scrollRect;
    public RectTransform? marks;

    /// <summary>Reaches from 0 to the last prize.</summary>
    public Image? meterFill;

    /// <summary>Marks how high the light has come; the balloon hangs on it.</summary>
    public RectTransform? meterGlowObj;
    public GameObject? leftMeterItem;
    public GameObject? rightMeterItem;
    public GameObject? rewardListItem;
    public Transform? vfxStart;
    public Transform? balloon;
    public GameObject? balloonBurst;
    public GameObject? balloonTrail;
    public GameObject? spark;

    private readonly List<BetupV2MainMeterRewardView> rewardItems = [];
    private CoroutineHandle? moving;

    public BetupV2MainMeterRewardView? GetRewardViewByPoints(int points) => rewardItems.Find(item => item.PointsRequired == points);

    /// <param name="before">The part of the way to the last prize that was behind the player.</param>
    /// <param name="overview">Shows the whole mast first, as nothing has changed.</param>
    public void Build(List<BetupV2Reward> rewards, float before, float after, bool overview)
    {
        marks.DestroyChildren();
        rewardItems.Clear();
        var section = rewards[0].pointsRequired;
        var count = section > 0 ? rewards[^1].pointsRequired / section : 0;
        var frame = content!.Size.y - marks!.Rect.height;
        content.SetSize(new Vector2(content.Size.x, frame + step * count));
        for (int number = 1, shown = 0; number <= count; number++)
        {
            var reward = rewards.Find(one => one.pointsRequired == section * number);
            if (reward is { emptyNode: true })
                continue;
            var mark = Instantiate((shown++ % 2 == 0 ? rightMeterItem : leftMeterItem)!, marks);
            mark.RectTransform.AnchoredPosition = new Vector2(0, step * number);
            var item = mark.GetComponent<BetupV2MainMeterListItemView>()!;
            item.Init(section * number, number < count);
            if (reward != null)
                Place(reward, item, reward == rewards[^1]);
        }
        moving?.Stop();
        moving = UpdateMgr.Inst.StartSequence(GameObject, overview ? ShowOverview(after) : ShowProgress(before, after));
    }

    private void Place(BetupV2Reward reward, BetupV2MainMeterListItemView mark, bool isLast)
    {
        var item = Instantiate(rewardListItem!, mark.rewardAnchor!).GetComponent<BetupV2MainMeterRewardView>()!;
        item.Init(reward, isLast);
        rewardItems.Add(item);
    }

    private IEnumerator ShowOverview(float after)
    {
        yield return null;
        Fill(after);
        Scroll(1);
        yield return 1f;
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            Scroll(MathUtil.Lerp(1, after, MathUtil.EaseInOut(time)));
            yield return null;
        }
        Scroll(after);
    }

    private IEnumerator ShowProgress(float before, float after)
    {
        yield return null;
        Fill(before);
        Scroll(before);
        if (before < after)
            for (var time = 0f; time < 1;)
            {
                UpdateMgr.Inst.StartSequence(GameObject, FlySpark());
                var pause = Chance.Range(0.1f, 0.3f);
                yield return pause;
                time += pause;
            }
        balloonBurst!.SetActive(before < after);
        balloonTrail!.SetActive(before < after);
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            var now = MathUtil.Lerp(before, after, MathUtil.EaseInOut(time));
            Fill(now);
            Scroll(now);
            yield return null;
        }
        Fill(after);
        Scroll(after);
    }

    private IEnumerator FlySpark()
    {
        var flying = Instantiate(spark!, vfxStart!).Transform;
        flying.LocalScale *= 0.5f;
        var (from, to) = (vfxStart!.Position, balloon!.Position);
        var path = new QuadraticBezier(from, (from + to) / 2 + Vector3.right * (Chance.Range(-0.3f, 0.3f) * Vector3.Distance(from, to)), to);
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            flying.Position = path.ValueAt(time);
            yield return null;
        }
        Destroy(flying.GameObject);
    }

    private void Fill(float part)
    {
        meterFill!.FillAmount = part;
        meterGlowObj!.AnchoredPosition = new Vector2(meterGlowObj.AnchoredPosition.x, marks!.Rect.height * MathUtil.Clamp01(part));
        meterGlowObj.GameObject.SetActive(true);
    }

    /// <summary>In the lower half a little more of what lies below shows.</summary>
    private void Scroll(float part) => scrollRect!.VerticalNormalizedPosition = part < 0.5f ? Math.Max(0, part - 0.05f) : part;
}

/// <summary>A ring around the mast, with the points that lead to it.</summary>
public class BetupV2MainMeterListItemView : Component
{
    public Transform? rewardAnchor;
    public GameObject? mark;
    public Label? pointsNeededTxt;

    /// <param name="hasMark">The uppermost has none.</param>
    public void Init(int pointsNeeded, bool hasMark)
    {
        pointsNeededTxt!.Text = $"{pointsNeeded}";
        mark!.SetActive(hasMark);
    }
}
