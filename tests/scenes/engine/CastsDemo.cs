/*
 * Casts a fan of 25 rays, then 25 balls, from one point above the ground and draws where they end.
 * Build sets up three shapes with colliders and makes the lines and marks once; Cast then reuses
 * them on each call and leaves the number of hits in _hits. A check on _hits reads the latest
 * Cast, so it must come right after the step it judges.
 */
using Scenes.World;

namespace Scenes.Drawing;

/// <summary>A fan of rays and one of balls against boxes, balls and the ground. A stone lies where each hits, and its thorn shows the normal.</summary>
public sealed class CastsDemo : Demo
{
    private const int Rays = 25;
    private const float Reach = 900;

    private Vector3 _from;
    private readonly LineStrip[] _lines = new LineStrip[Rays];
    private readonly Node[] _marks = new Node[Rays];
    private int _hits;

    public override void Build()
    {
        var land = new Land(new(0, 420, -330), 30);
        _from = land.At(0, 60) + new Vector3(0, 130, 0);
        Shape("box", land.At(-260, 420) + new Vector3(0, 60, 0), new(20, 30, 0),
            new Facets().Box(default, new(120, 160, 120), Colour.Hex("F27A5E"))).Add(new Collider { Size = new(120, 160, 120) });
        Shape("ball", land.At(0, 520) + new Vector3(0, 70, 0), default, new Facets().Blob(default, new(80), Colour.Hex("3FC3CB"), 1, 0, 14))
            .Add(new Collider { Kind = ColliderKind.Ball, Radius = 80 });
        Node rock = Shape("rock", land.At(270, 400) + new Vector3(0, 50, 0), default,
            new Facets().Blob(default, new(110, 90, 70), Colour.Hex("B9ABCB"), 5, 0.3f));
        rock.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = rock.Get<MeshHolder>()!.Mesh });

        var glow = new Material(Shader.Find("ORV/Particles/Alpha Blended")!, "line");
        for (int i = 0; i < Rays; i++)
        {
            _lines[i] = new Node("line").Add<LineStrip>();
            _lines[i].Shared = [glow];
            // The thorn is 24 long around z = 14, so it runs from 2 to 26 and sticks out of the
            // stone of radius 5. It lies along +Z, the axis that LookAt later turns to the normal.
            _marks[i] = new Facets().Blob(default, new(5), Colour.Hex("FFD978"), 2, 0, 5)
                .Box(new(0, 0, 14), new(2, 2, 24), Colour.Hex("FFF1DA")).ToNode("mark");
        }
        Step("rays", () => Cast(0));
        Check("every ray ends on something", () => _hits == Rays);
        Step("balls", () => Cast(12));
        Check("every ball ends on something", () => _hits == Rays);
        Step("the shapes move and the rays follow", () =>
        {
            Scene.Find("ball")!.Position += new Vector3(0, -20, -170);
            Scene.Find("box")!.Euler += new Vector3(0, 40, 30);
            Cast(0);
        });
        // One more ray straight ahead and slightly down, apart from the fan. It proves that the
        // collider moved along with its node.
        Check("the ball is in the way now", () => Casts.Ray(_from, new(0, -0.3f, 1), out Hit hit) && hit.Collider.Name == "ball");
    }

    private static Node Shape(string name, Vector3 place, Vector3 euler, Facets facets)
    {
        Node node = facets.ToNode(name);
        node.Position = place;
        node.Euler = euler;
        return node;
    }

    /// <summary>
    /// A radius of 0 stands for a ray, so both kinds go through the same code. The line ends as
    /// wide as the ball, 24 for a radius of 12, but at least 2 so that a ray can be seen.
    /// </summary>
    private void Cast(float radius)
    {
        _hits = 0;
        for (int i = 0; i < Rays; i++)
        {
            // Runs from -1 to 1: i = 0 gives -12 / 12 = -1, i = 12 gives 0 and i = 24 gives 1. The
            // first division is whole, the second is not.
            float side = (i - Rays / 2) / (Rays / 2f);
            var along = Vector3.Normalize(new Vector3(side * 0.9f, -0.26f, 1));
            bool met = Casts.Ball(_from, radius, along, out Hit hit, Reach);
            _hits += met ? 1 : 0;
            _marks[i].Active = met;
            // After a miss the mark is switched off, so the place and normal set here don't show.
            _marks[i].Position = hit.Point;
            _marks[i].LookAt(hit.Point + hit.Normal);
            _lines[i].Points.Clear();
            _lines[i].Points.AddRange([_from, met ? _from + along * hit.Distance : _from + along * Reach]);
            _lines[i].Changed();
            (_lines[i].StartWidth, _lines[i].EndWidth) = (1, Math.Max(2, radius * 2));
            (_lines[i].StartColour, _lines[i].EndColour) = (Colour.White.WithAlpha(0.9f),
                Colour.Hex(met ? "FFD978" : "FF8F8A").WithAlpha(radius > 0 ? 0.4f : 0.9f));
        }
    }
}
