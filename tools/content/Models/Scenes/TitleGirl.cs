/*
 * Builds the girl's shape and bones, picks her motion and gives the template that puts her into a
 * scene. The constructor does the work, and Template only reads what it left in Nodes and Motion.
 * Template and Standing share one place and one turn, so her shadow lies where she is shown.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.People;

namespace ContentBuilder.Models.Scenes;

/// <summary>The girl with the lantern who looks over the bay.</summary>
public sealed class TitleGirl
{
    private const float Turn = 0.30f; // radians, to the right of straight ahead

    private static readonly Vector3 s_place = Place();

    public TitleGirl()
    {
        Shape clothed = Body.Upper(new() { Skirt = 0.09, Scarf = true, Pack = true }) + Body.Lower(), head = Head.Make() + Hair.Make(new(HairCut.Tail));
        // The lantern joins after the dyeing, so the four colours reach only body and head. It is
        // moved to the hand's place and hung on the same bone.
        Shape shape = Skeleton.Rig.Stand((ShadeBaker.Touch(clothed, head, Skeleton.Reach) + head)
            .Dyed(new() { Hair = "A4573F", Top = "35589C", Pants = "6A5A86", Leather = "7D5347" })
            + HandItems.Lantern().Moved(Skeleton.Rig.At("item_Hand_0_R")).Hang("item_Hand_0_R"));
        ModelNode bones = Skeleton.Rig.Nodes();
        // Template takes the bones as Nodes[0] and the girl as Nodes[1], so this order must stay.
        Nodes = [bones, new("girl") { Shape = shape }];
        Motion = Array.Find(PersonMotions.All, static m => m.Name == "carry")!.Make(Skeleton.Rig);
        // Posed at time 0, so the shape for the shadow keeps that one pose while the motion runs.
        Standing = shape.Posed(bones, Motion, 0).TurnedY(Turn).Moved(s_place);
    }

    public ModelNode[] Nodes { get; }

    public Motion Motion { get; }

    /// <summary>Where she stands, for her shadow.</summary>
    public Shape Standing { get; }

    /// <summary>
    /// Euler is in degrees, Turn in radians: 0.30 becomes about 17.2.
    /// </summary>
    public Template Template(string model, string materials) => new Template("traveller")
    {
        Position = s_place,
        Euler = new(0, Turn * 180 / MathF.PI, 0),
        Children = [new(Nodes[0].Name) { From = $"{model}#{Nodes[0].Name}" }, new Template("girl").Showing(model, Nodes[1], materials)],
    }.With("ClipPlayer", new { Default = $"{model}#{Motion.Name}" });

    private static Vector3 Place()
    {
        double x = TitleLandscape.PathX(6.2) - 0.1, z = 3.4;
        return new((float)x, (float)TitleLandscape.Height(x, z), (float)z);
    }
}
