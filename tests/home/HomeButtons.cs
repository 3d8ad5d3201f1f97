/*
 * Makes home buttons for tests by writing one XML object per picture and instantiating it. The
 * edge picks both the template and the extra parts, a time label for EndsSoon and a caption for
 * Go, and the index gives each button its place in the order.
 */
using System.Text;

namespace Tests.Home;

/// <summary>Buttons as features bring them to the home screen.</summary>
internal static class HomeButtons
{
    /// <summary>Their order is 20, 21 and so on, after what the game has itself.</summary>
    public static GameObject[] Add(HomeEdge edge, params string[] pictures) => [.. pictures.Select((picture, index) => Build($"""
        <object name="{picture} {index}" template="{edge switch { HomeEdge.EndsSoon => "home/button-soon", HomeEdge.Go => "home/button-go", _ => "home/button" }}">
          <HudPlace edge="{edge}" order="{20 + index}"/>
          <at path="panel" active="true"/>
          <at path="panel/button/icon"><Image sprite="hud/{picture}"/></at>
          <at path="panel/button/badge" active="true"/>
          {edge switch
          {
              HomeEdge.EndsSoon => """<at path="panel/button/time" active="true"/><at path="panel/button/time/text"><Label text="14 h"/></at>""",
              HomeEdge.Go => $"""<at path="panel/button/label"><Label text="{picture}"/></at>""",
              _ => "",
          }}
        </object>
        """))];

    /// <summary>
    /// Takes the same way as the game's own templates: the text is parsed to nodes, the template it
    /// names is loaded from Resources, and the first object read is instantiated.
    /// </summary>
    private static GameObject Build(string xml)
    {
        using var text = new MemoryStream(Encoding.UTF8.GetBytes(xml));
        return EngineObject.Instantiate(TemplateReader.Read(ContentNode.FromXml("test", text), Resources.Load<GameObject>)[0]);
    }
}
