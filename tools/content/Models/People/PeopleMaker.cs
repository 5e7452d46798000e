/*
 * Writes one package for each of the two bodies. Body first describes the prefab and opens the
 * package, then adds the figure with its motions, the upper bodies of all clothes, the pictures
 * and the materials. Template, meshes and materials find each other by name only, so the constants
 * for material names and the node names such as "ch1:leg" must agree in all of them. Shapes are
 * built one metre high, shaded, given a material and then passed through the rig's Stand.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;

namespace ContentBuilder.Models.People;

/// <summary>The packages of both human bodies: clothes, faces and motions.</summary>
public sealed class PeopleMaker : IContentMaker
{
    /// <summary>
    /// The number after "_cv" is the place of the picture in the list that ModelPackage.Open gets
    /// below: face 0, bodyup 1, bodylw 2, eye 3, mouth 4. Change the list and these endings
    /// together.
    /// </summary>
    private const string Upper = $"pc01_bodyup{Materials.Solid}_cv01", Lower = $"pc01_bodylw{Materials.Solid}_cv02";
    private const string Skin = $"pc01_face00{Materials.Solid}_cv00", Eyes = "_cv03", Mouth = "_cv04";
    private const string Lit = "PORV/PORV_Char_LTN", LitSolid = "PORV/PORV_Char_LTN_NoCutoff";

    /// <summary>
    /// Names of bones in Skeleton, without the rig's prefix; a bone renamed there must be renamed
    /// here.
    /// </summary>
    private static readonly string[] s_hands = ["item_Hand_0_R", "item_Hand_0_L", "forearm_R", "forearm_L", "head", "root"];

    public void Make(ContentOutput output)
    {
        Body(output, 50000, "pc01_m");
        // Both bodies have the same shapes, pictures and motions; only the number and the name
        // differ.
        Body(output, 50001, "pc01_f");
    }

    private static void Body(ContentOutput output, int model, string name)
    {
        // The face's Shared materials stand in the order in which Figure() joins the parts: skin,
        // right eye, left eye, mouth. Keep the two alike, or a part may show another's picture.
        Template template = new Template($"{name}_prefab")
        {
            Tag = "character",
            Children = [
                new("ch1:bone") { From = $"{name}.glb#ch1:bone" }, new("ch1:body") { From = $"{name}.glb#ch1:body" },
                new("ch1:leg") { From = $"{name}.glb#ch1:leg" },
                // No shadow of the fringe on the face.
                new Template("ch1:face").With("SkinRenderer", new
                {
                    Mesh = $"{name}.glb#ch1:face", TakesShadow = false,
                    Shared = (string[])[$"{Skin}.mat", $"{Head.RightEye}{Eyes}.mat", $"{Head.LeftEye}{Eyes}.mat", $"{Head.Mouth}{Mouth}.mat"],
                }),
                new Template("null_c_body") { Position = new(0, 0.9f, 0) }.With("Collider", new { Kind = "Ball", Radius = 19 }),
                new Template("null_c_touch") { Layer = 11, Position = new(0, 0.9f, 0) }.With("Collider", new { Kind = "Box", Size = (float[])[28, 46, 28] })],
        }.With("ModelBehaviour", new { typeFlag = 1 }).With("ClipPlayer", new { Default = $"{name}.glb#stand" });

        ContentPackage package = ModelPackage.Open(output, model, name, template,
            [$"{name}_face_000", $"{name}_bodyup_000", $"{name}_bodylw_000", $"{name}_eye_000", $"{name}_mouth_000"], PersonActions.All, s_hands);
        package.Add($"{name}.glb", Figure(), options: ModelPackage.Options(PersonMotions.All));
        package.Add($"{name}_clothes.glb", Clothes());
        // Each set of clothes gets its own upper mesh but only its own colours for the legs. The
        // number in the file names is the index in Wardrobe.Clothes, and Clothes() names its nodes
        // by the same index.
        for (int i = 0; i < Wardrobe.Clothes.Length; i++)
        {
            byte[] colours = FigurePictures.Colours(Wardrobe.Clothes[i].Dyes with { Skin = Paint.White }); // the material has the tone
            package.Add($"{name}_bodyup_{i:000}.png", colours, options: FigurePictures.Options);
            package.Add($"{name}_bodylw_{i:000}.png", colours, options: FigurePictures.Options);
            package.Add($"{name}_bodyup_{i:000}_mesh.prefab",
                new Template($"{name}_bodyup_{i:000}_mesh") { From = $"{name}_clothes.glb#bodyup_{i:000}" }.ToText());
        }
        foreach (string legs in (string[])["000", "base"]) // all trousers have one cut
        {
            package.Add($"{name}_bodylw_{legs}_mesh.prefab", new Template($"{name}_bodylw_{legs}_mesh") { From = $"{name}.glb#ch1:leg" }.ToText());
        }
        // One picture serves all faces, so it is made once, before the loop.
        byte[] mouth = FigurePictures.Mouth(output);
        for (int i = 0; i < Wardrobe.Faces; i++)
        {
            package.Add($"{name}_face_{i:000}.png", FigurePictures.Colours(new() { Skin = Wardrobe.Face(i).Skin }), options: FigurePictures.Options);
            package.Add($"{name}_eye_{i:000}.png", FigurePictures.Eyes(output, i));
            package.Add($"{name}_mouth_{i:000}.png", mouth);
        }
        // Only the two body materials get a tone, since their pictures have white skin. The face's
        // picture already carries the skin colour of Wardrobe.Face.
        object tone = new { _SkinBase = Paint.Skin + "FF", _SkinShadow = Paint.Skin + "FF" };
        Material(Upper, LitSolid, "bodyup_000", 0, tone);
        Material(Lower, LitSolid, "bodylw_000", 0, tone);
        Material(Skin, LitSolid, "face_000", 0.72);
        Material(Head.LeftEye + Eyes, Lit, "eye_000", 1);
        Material(Head.RightEye + Eyes, Lit, "eye_000", 1);
        Material(Head.Mouth + Mouth, Lit, "mouth_000", 1);

        // Pictures carry the body's name but materials do not, so both packages hold materials of
        // the same names that point to different pictures.
        void Material(string material, string shader, string texture, double soft, object? colours = null) =>
            package.Add($"{material}.mat", Materials.Text(shader, new { _MainTex = $"{name}_{texture}.png" }, colours, new { _Soft = soft }));
    }

    /// <summary>Bones, the plain body, the face, and all motions.</summary>
    private static byte[] Figure() => GlbFile.Write([
        Skeleton.Rig.Nodes(),
        new("ch1:body") { Shape = Skeleton.Rig.Stand(Body(0)), Far = FarBody(0) },
        new("ch1:leg")
        {
            Shape = Skeleton.Rig.Stand(ShadeBaker.Touch(People.Body.Lower(), People.Body.Upper(new()), Skeleton.Reach).Made(Lower)),
            Far = Skeleton.Rig.Stand(People.Body.Lower(4).Made(Lower)),
        },
        new("ch1:face") { Shape = Skeleton.Rig.Stand(Head.Make().Made(Skin) + Features()), Far = Skeleton.Rig.Stand(Head.Make(8).Made(Skin)) }],
        MotionSketch.MakeAll(Skeleton.Rig, PersonMotions.All));

    private static byte[] Clothes() => GlbFile.Write([
        Skeleton.Rig.Nodes(), .. Enumerable.Range(0, Wardrobe.Clothes.Length)
            .Select(static i => new ModelNode($"bodyup_{i:000}") { Shape = Skeleton.Rig.Stand(Body(i)), Far = FarBody(i) })]);

    /// <summary>
    /// The legs and head are passed only to shade the upper body where they come near; they are not
    /// part of the result.
    /// </summary>
    private static Shape Body(int clothes) =>
        ShadeBaker.Touch(People.Body.Upper(Wardrobe.Clothes[clothes].Cut), People.Body.Lower() + Head.Make(), Skeleton.Reach).Made(Upper);

    /// <summary>
    /// Already put through Stand, unlike the result of Body(int), so callers must not do that
    /// again.
    /// </summary>
    private static Shape FarBody(int clothes) => Skeleton.Rig.Stand(People.Body.Upper(Wardrobe.Clothes[clothes].Cut, People.Body.Far).Made(Upper));

    /// <summary>
    /// Completes the names from Head to those of the .mat files: "face00_mouth" becomes
    /// "face00_mouth_cv04", and both eyes get "_cv03".
    /// </summary>
    private static Shape Features() => Head.Features().Each(static f => f with { Material = f.Material + (f.Material == Head.Mouth ? Mouth : Eyes) });
}
