/*
 * Photographs large screen templates filled with sample contents, without the features that
 * normally fill them. The constants are pieces of markup whose paths lead to places inside a
 * template, where they set texts, pictures and colours or add objects. Screens puts such a piece
 * inside an object made from the template, builds it on a stage and takes one picture for each
 * window size. A template that renames or moves one of these places needs the matching path
 * changed here.
 */
using Tests.UserInterface;

namespace Tests.Road;

/// <summary>The screens that features build upon, with something on them.</summary>
public sealed partial class PhotoTour
{
    /// <summary>
    /// Used for both the stall and the summit, so both templates must have a speech bubble at this
    /// path.
    /// </summary>
    private const string Words = """<at path="panel/bubble/text"><Label text="So much to find today!"/></at>""";

    /// <summary>
    /// Two shelves, one at the top and one at the bottom, with goods added under each. The first
    /// coin item names no picture and so keeps the one its template brings, while the others
    /// replace it. The coin shelf also switches on its "left" part, which carries the remaining
    /// time.
    /// </summary>
    private const string Shop = """
        <at path="panel/ribbon/title"><Label text="Beach shop"/></at>
        <at path="panel/content">
          <object name="coins" template="shop/shelf" anchor="top-right" anchored="0 0"><Image sprite="kit/small-warm"/>
            <at path="title"><Label text="Coins +50 %"/></at><at path="left" active="true"/><at path="left/time"><Label text="2 d 4 h"/></at>
            <at path="goods">
              <object template="shop/item"><at path="price/price"><Label text="$1.99"/></at><at path="amount"><Label text="13,500"/></at></object>
              <object template="shop/item"><at path="picture"><Image sprite="shop/coins-6"/></at><at path="price/price"><Label text="$4.99"/></at><at path="amount"><Label text="37,500"/></at></object>
              <object template="shop/item"><at path="picture"><Image sprite="chests/gold"/></at><at path="price/price"><Label text="$9.99"/></at><at path="amount"><Label text="82,500"/></at></object>
            </at>
          </object>
          <object name="wild" template="shop/shelf" anchor="bottom-right" anchored="0 0"><at path="title"><Label text="Wild cards"/></at>
            <at path="goods">
              <object template="shop/item"><at path="picture"><Image sprite="shop/wild-2"/></at><at path="price/price"><Label text="$1.99"/></at><at path="amount"><Label text="3"/></at></object>
              <object template="shop/item"><at path="picture"><Image sprite="shop/volcano-3"/></at><at path="price/price"><Label text="$4.99"/></at><at path="amount"><Label text="9"/></at></object>
            </at>
          </object>
        </at>
        """;

    /// <summary>
    /// Three boats: the middle one at full size, the outer ones at 0.67, 347 units to either side
    /// and 44 higher. The left boat gives pennant, sail and hull one colour, the others keep the
    /// template's own, and the middle one carries a counter on its sail. Between them they show the
    /// boat tinted, filled and plain.
    /// </summary>
    private const string Harbour = """
        <at path="panel/ribbon/title"><Label text="Events"/></at>
        <at path="panel/content">
          <object name="left" template="harbour/boat" anchor="bottom" anchored="-347 44" scale="0.67"><at path="float/sail/name"><Label text="Star chest"/></at><at path="float/pennant/time"><Label text="3 d 9 h"/></at>
            <at path="float/pennant"><Image color="#FFD45E"/></at><at path="float/sail/colour"><Image color="#FFD45E"/></at><at path="float/hull/colour"><Image color="#FFD45E"/></at></object>
          <object name="middle" template="harbour/boat" anchor="bottom" anchored="0 0"><at path="float/sail/name"><Label text="Treasure steps"/></at><at path="float/pennant/time"><Label text="9 h 12 m"/></at>
            <at path="float/sail/content"><object template="ui/bamboo" anchor="center"><at path="number"><Label text="84 / 120"/></at></object></at></object>
          <object name="right" template="harbour/boat" anchor="bottom" anchored="347 44" scale="0.67"><at path="float/sail/name"><Label text="Bingo"/></at><at path="float/pennant/time"><Label text="Level 60"/></at></object>
        </at>
        """;

    /// <summary>
    /// Attribute arguments must be constants. Shop and Words are both const, so joining them is
    /// allowed.
    /// </summary>
    [WhenAskedTheory]
    [InlineData("shop/stall", Shop + Words)]
    [InlineData("harbour/harbour", Harbour)]
    [InlineData("wheel/summit", Words)]
    public void Screens(string template, string contents)
    {
        // Both sizes run inside one test and share the folder, so album and stage are made anew
        // for each size.
        foreach (var (width, height) in new[] { (1280, 720), (2560, 1080) })
        {
            using var album = new PhotoAlbum(Path.Combine(Album!, "screens"), width, height);
            using var stage = new Stage(album.Window);
            // Find also reaches a child that is switched off, and the panel is switched on here
            // because no controller does so on a bare stage.
            stage.Build($"""<object name="Screen" template="{template}">{contents}</object>""").Transform.Find("panel")!.GameObject.SetActive(true);
            stage.Step(100);
            // The template and the width together make the name unique: "shop/stall" at 1280
            // becomes "shop stall 1280". The slash is replaced so that it cannot be read as a
            // folder.
            album.Photograph($"{template.Replace('/', ' ')} {width}");
        }
    }
}
