/*
 * Loads a person and four wigs from packages and sets up two rows that test blending and fading of
 * clips. The packages open first, and the step that places people runs after the wait, because it
 * reads request.Package without a null check. The front row goes into _blended and the back row
 * into _others; the later step and checks work on these lists.
 */
using Scenes.World;

namespace Scenes.Drawing;

/// <summary>People from their package. In the front row walking blends into running from left to right; behind them everyone plays another clip.</summary>
public sealed class ClipsDemo : Demo
{
    private static readonly string[] s_clips = ["stand", "talk", "clap", "dance", "sit", "ready", "slash", "cast", "jump"];
    private static readonly string[] s_hair = ["MI008010", "MI008050", "MI008090", "MI008160"];
    private Land _land = null!;
    private readonly List<ClipPlayer> _blended = [], _others = [];

    public override void Build()
    {
        _land = new(new(0, 110, -130), 17);
        PackageRequest request = Open("MI500000");
        PackageRequest[] hair = [.. s_hair.Select(Open)];
        Until("open the packages", static () => { }, () => request.IsDone && hair.All(static h => h.IsDone));
        Step("people", () =>
        {
            Node person = request.Package!.Load<Node>("pc01_m_prefab")!;
            // Takes the first asset of each hair package whose name ends in .prefab; a package
            // without one makes First throw.
            Node[] wigs = [.. hair.Select(static h =>
                h.Package!.Load<Node>(h.Package.AssetNames.First(static n => n.EndsWith(".prefab", StringComparison.Ordinal)))!)];
            // Walk and run share a weight of 1: the first person has 1 and 0, the middle one 0.5
            // and 0.5, the last 0 and 1.
            for (int i = 0; i < 5; i++)
            {
                ClipPlayer player = Place(person, (i - 2) * 42, 60);
                player.Clips = [request.Package.Load<Clip>("walk")!, request.Package.Load<Clip>("run")!];
                player.Play("walk");
                // Starts run while walk goes on. The fade is given 1000, so long that the weights
                // set by hand on the next line hardly drift; set before this call, they could be
                // overwritten by it.
                player.CrossFade("run", 1000);
                (player["walk"]!.Weight, player["run"]!.Weight) = (1 - i / 4f, i / 4f);
                _blended.Add(player);
            }
            // The offset of 4 centres nine clips, from x = -160 to 160. Adding clips to the list
            // shifts the row off centre.
            for (int i = 0; i < s_clips.Length; i++)
            {
                ClipPlayer player = Place(person, (i - 4) * 40, 170);
                player.Clips = [request.Package.Load<Clip>(s_clips[i])!];
                player.Wrap = WrapMode.Loop;
                player.Play(s_clips[i]);
                _others.Add(player);
            }
            for (int i = 0; i < _blended.Count + _others.Count; i++)
            {
                // Deals the four wigs out in turn, so the fifth person wears the first wig again.
                // The copy hangs on the head bone and follows the clip.
                wigs[i % wigs.Length].Copy(_blended.Concat(_others).ElementAt(i).Node.FindBelow("ch1:head"));
            }
        });
        Check("all play", () => _blended.Concat(_others).All(static p => p.Playing));
        Step("everyone behind fades into the dance of the fourth", () =>
        {
            foreach (ClipPlayer player in _others)
            {
                player.Add(request.Package!.Load<Clip>("dance")!, "dance");
                player.CrossFade("dance", 1);
            }
        }, 0.5);
        Step("the fade is over", static () => { }, 0.8);
        // Asks for a weight of exactly 1 and for one playing clip, so an old clip that has faded
        // to nothing but still runs fails the check.
        Check("only the dance is left", () => _others.All(static p => p["dance"]!.Weight == 1 && p.Clips.Count(c => p[c.Name]!.Playing) == 1));
    }

    private static PackageRequest Open(string id) => AssetPackage.OpenFile(Path.Combine(App.ContentFolder, "packages", id));

    private ClipPlayer Place(Node template, float x, float z)
    {
        Node person = template.Copy();
        person.Position = _land.At(x, z);
        person.Euler = new(0, 200, 0);
        return person.Get<ClipPlayer>()!;
    }
}
