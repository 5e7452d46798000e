namespace ContentBuilder.Models.People;

/// <summary>The head without hair. Eyes and mouth are pictures, so that they can blink and talk.</summary>
public static class Head
{
    public const string LeftEye = "face00_eye_left", RightEye = "face00_eye_right", Mouth = "face00_mouth";

    private const int Near = 14;

    /// <summary>From front to back, as a share of the width.</summary>
    private const double Depth = 0.94;

    private const string Any = Paint.White;

    /// <summary>From the chin to the top, around the head's middle.</summary>
    private static readonly (double Radius, double Y)[] s_skull =
        [(0.03, -0.138), (0.088, -0.118), (0.126, -0.065), (0.145, 0), (0.144, 0.06), (0.112, 0.118), (0.06, 0.146), (0, 0.155)];

    private static readonly Vector3 s_centre = new(0, (float)Skeleton.HeadY, 0);

    public static Shape Make(int sides = Near, bool pointedEars = false)
    {
        Shape head = Solids.Lathe(s_skull, sides, Any, even: true, cap: false, depth: Depth).In(Swatch.Skin);
        foreach (int x in (int[])[-1, 1])
        {
            head += Solids.Disc(0, 0, 0, 0.017, 0.0095, Any).TurnedX(0.22).TurnedY(x * -0.72).Moved(x * 0.0855, -0.055, -0.0985).In(Swatch.Blush);
            if (sides < Near) // from far away two dark spots do for eyes
            {
                head += Solids.Disc(0, 0, 0, 0.02, 0.034, Any, 5).TurnedY(x * -0.33).Moved(x * 0.0575, -0.02, -0.137).In(Swatch.Dark);
            }
            if (pointedEars)
            {
                head += Solids.Tuft(new(x * 0.12f, 0, 0.01f), new(x * 0.245f, 0.065f, 0.03f), 0.035, Any).In(Swatch.Skin);
            }
        }
        return Placed(head.As(Finish.Skin));
    }

    /// <summary>Three cards that follow the skin. The eyes' picture holds both open below both closed; the mouth's holds rest beside speech.</summary>
    public static Shape Features() => Placed((
        Card(RightEye, 0.059, 0.118, new(0, 0), new(0.5f, 0.5f)).Moved(-0.0575, -0.002, 0)
        + Card(LeftEye, 0.059, 0.118, new(0.5f, 0), new(1, 0.5f)).Moved(0.0575, -0.002, 0)
        + Card(Mouth, 0.056, 0.04, new(0, 0), new(0.5f, 1)).Moved(0, -0.071, 0)).Bent(OnSkin));

    /// <summary>Looks toward -z and shows the picture between two corners. Its pieces let it bend.</summary>
    private static Shape Card(string material, double width, double height, Vector2 low, Vector2 high)
    {
        const int Pieces = 4; // along each side
        var size = new Vector2((float)width, (float)height);
        return new(Enumerable.Range(0, Pieces * Pieces).Select(i =>
        {
            Vector2 from = new Vector2(i % Pieces, i / Pieces) / Pieces, to = from + Vector2.One / Pieces;
            Vector2[] corners = [from, new(from.X, to.Y), to, new(to.X, from.Y)];
            return new Face(Array.ConvertAll(corners, c => new Vector3((c - Vector2.One / 2) * size, 0)), Vector3.One)
            {
                Uv = Array.ConvertAll(corners, c => low + (high - low) * c),
                Uv2 = new Vector2[4],
                Finish = Finish.Skin,
                Material = material,
            };
        }));
    }

    /// <summary>Moves a point along z to right before the face.</summary>
    private static Vector3 OnSkin(Vector3 point)
    {
        const double Before = 0.002;
        int above = Array.FindIndex(s_skull, ring => ring.Y > point.Y);
        ((double radius, double y), (double nextRadius, double nextY)) = (s_skull[above - 1], s_skull[above]);
        double reach = double.Lerp(radius, nextRadius, (point.Y - y) / (nextY - y)) + Before;
        return point with { Z = (float)(-Depth * Math.Sqrt(reach * reach - point.X * point.X)) };
    }

    private static Shape Placed(Shape shape) => shape.Moved(s_centre).Marking().Hang("head");
}
