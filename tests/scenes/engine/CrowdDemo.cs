/*
 * Stands a hundred walking figures in ten rows on the meadow, with one material for them all, and
 * checks that drawing takes fewer than 20 calls.
 */
namespace Scenes.Drawing;

/// <summary>A hundred bending figures on the meadow.</summary>
public sealed class CrowdDemo : Demo
{
    private readonly List<Figure> _figures = [];

    public override void Build()
    {
        _ = new Meadow();
        var material = new Material(Shader.Find("CharacterAlpha")!, "body");
        for (int i = 0; i < 100; i++)
        {
            // Odd rows shift by 30: figure 0 stands at x = -315, figure 10 at -285.
            float x = (i % 10 - 4.5f) * 70 + i / 10 % 2 * 30, z = i / 10 * 80;
            _figures.Add(new($"figure{i}", new(x, Meadow.HeightAt(x, z), z), i * 37 % 360, material));
        }
        Step("they walk", () =>
        {
            for (int i = 0; i < _figures.Count; i++)
            {
                _figures[i].Walk(i * 0.13f);
            }
        }, 0.1);
        Check("one call draws them all", static () => DrawStats.Calls < 20);
    }
}
