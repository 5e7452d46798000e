using EngineTests.Assets;

namespace Bench;

public sealed class PackageFigures : Measurement
{
    public override void Run()
    {
        byte[] model = SkeletonFile.Write(40);
        byte[] package = new PackageBytes().Add("a.glb", model).Add("body.prefab", """{ "name": "body", "from": "a.glb", "components": [ { "type": "ClipPlayer", "clips": [ "a.glb#walk" ] } ] }""").ToBytes();
        Tell($"package with a model of 40 bones, {model.Length / 1024} KB: opened and read",
            Time(() => AssetPackage.OpenNow(package)!.Load<Node>("body")), "ms", "4 to 5",
            "that was a glTF file of 77 KB alone; here a package is opened too, and a template made");
        Tell("the same: what the calling thread does", Time(() => AssetPackage.OpenNow(package)), "ms");
        Node template = AssetPackage.OpenNow(package)!.Load<Node>("body")!;
        Tell("a character copied from the ready template", Time(() => Scene.DestroyNow(template.Copy())), "ms", "below 2");
    }
}
