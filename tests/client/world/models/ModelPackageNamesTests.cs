/*
 * Checks how names inside a package steer a model: digits in a material's name pick its slot, and
 * parts of a node's name give the bone it hangs on or the particles it stands for. The constructor
 * writes a cloak package in memory and puts it into the common pool, so that the tests can load it
 * like any other model. It borrows textures from the hat, which therefore has to be loaded first.
 */
using ContentBuilder.Models.Files;
using Engine;
using EngineTests.Assets;
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

/// <summary>What the names in a package ask for, with a hand-made one that uses those our own content does not.</summary>
public sealed class ModelPackageNamesTests : ModelBench
{
    private const int Cloak = 7000;

    public ModelPackageNamesTests()
    {
        Load(Hat); // lends its textures
        // Slot 0 starts with a texture that does not exist but has a usable pattern in "cloth".
        // Slot 1 starts with a real texture, but its section "off" has the id -1 and a pattern
        // that matches nothing.
        byte[] configuration = DataFile.Write(
            ("texture", [("0", "nothing_000"), ("1", "m2100_000")]),
            ("texturePattern", [("0", "cloth"), ("1", "off")]),
            ("cloth", [("pattern", "m2100_???"), ("id", 4)]),
            ("off", [("pattern", "nothing_???"), ("id", -1)]),
            ("spConfig", [("shadowScale", 1.5)]),
            ("base", [("name", "cloak")]));
        // cv00 and cv01 put a material into slot 0 or 1, and cvxx is the faulty one.
        // "clasp_9head9" is later found as "clasp" and belongs to the bone "head". The particle
        // node is found as "particle", and its 150 becomes a scale of 1.5.
        const string Template = """
            { "name": "cloak_prefab", "children": [
              { "name": "faulty", "components": [ { "type": "MeshRenderer", "shared": ["a_b_cvxx.mat"] } ] },
              { "name": "outside", "components": [ { "type": "MeshRenderer", "shared": ["a_out_cv00.mat"] } ] },
              { "name": "clasp_9head9", "position": [0, 3, 0], "components": [ { "type": "MeshRenderer", "shared": ["a_in_cv01.mat"] } ] },
              { "name": "shine", "tag": "effect", "components": [ { "type": "MeshRenderer", "shared": ["a_in_cv01.mat"] } ] },
              { "name": "prefab:particle_a_b_150", "components": [ { "type": "Particles" } ] } ] }
            """;
        PackageBytes package = new PackageBytes().Add($"m{Cloak}_mtxt.bytes", configuration).Add("cloak_prefab.prefab", Template);
        foreach (string material in (string[])["a_b_cvxx", "a_out_cv00", "a_in_cv01"])
        {
            package.Add($"{material}.mat", """{ "shader": "CharacterAlpha" }""");
        }
        var load = new DownloadResourceInfo(package.ToBytes(), "MI070000");
        Finish(load);
        // Registered under the id that model 7000 leads to, so no file has to be put on the
        // server.
        ResPool.getCommonPool().registResourceContainer(load.downloadID, load, ResPool.PoolType.NORMAL, "test");
    }

    [Fact]
    public void Slots_follow_their_pattern_sections_and_a_faulty_material_spoils_only_itself()
    {
        Model cloak = Load(Cloak);
        cloak.setTexture(0, 0, 7, null);
        cloak.setTexture(1, 0, 2, null);
        Run();
        string Worn(string node) => cloak.GetNodeTransform(node)!.Get<Renderer>()!.Shared[0]!.MainTexture!.Name;
        // Slot 0 takes number 7 through its section's pattern. Slot 1 still gets m2100_002, in
        // line with its own first texture. The faulty material hinders neither.
        Assert.Equal(("m2100_007", "m2100_002"), (Worn("outside"), Worn("clasp")));
    }

    [Fact]
    public void Pieces_hang_on_their_own_bones_and_go_with_their_part_and_effects_wait_for_their_motion()
    {
        // The man is loaded first because he is the body that carries the cloak and draws it.
        Model man = Load(Man), cloak = Load(Cloak, man);
        man.attach(6, 0, cloak, null, false, true, null);
        Node clasp = cloak.GetNodeTransform("clasp")!, sparks = cloak.GetNodeTransform("particle")!;
        // The particles must stay still until the link model is told to hang on its parent.
        Assert.True(sparks.Get<Particles>()!.Stopped);
        MessageParam hang = EngineLink.createMessageParam(LinkModel.MID.SetParent);
        hang[LinkModel.PN.BoneName] = "root";
        // The same 6 under which the cloak was attached above.
        hang[LinkModel.PN.AttachId] = 6;
        cloak.sendMessageToLinkModel(hang);
        Run(2);
        // The cloak hangs on "root", but the clasp goes to the head named in its own node and
        // keeps its offset of 3.
        Assert.Equal(("ch1:head", new Vector3(0, 3, 0), true), (clasp.Parent!.Name, clasp.LocalPosition, clasp.Get<Renderer>()!.IsOn));
        Assert.Equal((1.5f, true), (sparks.LocalScale.X, sparks.Get<Particles>()!.Playing));
        // Bears the tag "effect" and stays hidden, although its material is the same as the
        // visible clasp's.
        Assert.False(cloak.GetNodeTransform("shine")!.Get<Renderer>()!.IsOn);
        cloak.destroy();
        Run();
        // The clasp hangs below the man's bone by now, so it has to be removed along with the
        // cloak on purpose.
        Assert.True(clasp.IsDestroyed);
    }
}
