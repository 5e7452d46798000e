/*
 * Fills a Grid and a Table with ten children each, then hides some and arranges both again. Adding
 * or hiding does not count on its own here: Reposition is called after each change, and the checks
 * read the places it gave.
 */
namespace Scenes.Widgets;

/// <summary>Equal cells on the left, cells as large as what they hold on the right.</summary>
public sealed class ArrangingDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        Grid grid = page.Add("grid", -560, 200).Add(new Grid { PerLine = 4, CellWidth = 110, CellHeight = 110 });
        Table table = page.Add("table", 60, 240).Add(new Table { Columns = 3, Padding = new(8, 8) });
        Step("ten each", () =>
        {
            for (int i = 0; i < 10; i++)
            {
                grid.Node.Add($"{i}").Sprite("slot").SetSize(96, 96);
                // Uneven sizes that are the same on each run: child 1 is 97 by 63, child 4 is 88
                // by 82.
                table.Node.Add($"{i}").Sprite("button").SetSize(60 + i * 37 % 120, 40 + i * 23 % 50);
            }
            grid.Reposition();
            table.Reposition();
        });
        Check("the fifth begins a line", () => At(grid, 4).X == At(grid, 0).X && At(grid, 4).Y == At(grid, 0).Y - 110);
        Step("some are hidden, the others glide together", () =>
        {
            grid.Animate = true;
            // Hides children 1, 4 and 7, so child 2 must move up to the second cell, 110 from the
            // first.
            for (int i = 1; i < 10; i += 3)
            {
                grid.Node.Children[i].Active = table.Node.Children[i].Active = false;
            }
            grid.Reposition();
            table.Reposition();
        }, 1);
        Check("no gap is left", () => At(grid, 2).X == At(grid, 0).X + 110);
    }

    /// <summary>
    /// Rounded, so that small remainders of the glide do not fail an exact comparison.
    /// </summary>
    private static Vector3 At(Grid grid, int child) => Vector3.Round(grid.Node.Children[child].LocalPosition);
}
