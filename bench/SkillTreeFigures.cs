/*
 * Fills the game's data with a made-up skill tree, then times the opening of the skill screen and
 * counts the memory that moving its map takes. The data must be in place before the screen is
 * opened and told to set its parameters. The screen of the last timed round stays open, and its
 * map is the one that is moved.
 */
using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>A skill tree with 200 skills: opening it, and moving the map. All of the processor's work, without drawing.</summary>
internal sealed class SkillTreeFigures : Measurement
{
    private const int Skills = 200, PlacesOfRing = 12;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("en");
        GameDataSet game = ChatSample.NewGame();
        InstanceManager.getInstance().setInstance(new SendMessage(), INSTANCEID.SENDMESSAGE);
        game.m_myClass = 0;
        SkillTreeDataSet tree = new();
        SkillTreeStatus status = new();
        // Tree and status are both filed under 0, the class given to the game above.
        tree.m_classSkillTreeMap[0] = MakeTree();
        status.m_classTreeStatusMap[0] = new() { m_isSkillTreeMode = true };
        game.setSkillTreeData(tree);
        game.setSkillTreeStatus(status);
        SkillSphereController? screen = null;
        Tell("opening the screen with its tree", Time(() =>
        {
            // Removes the screen of the round before, so that they do not pile up; in the first
            // round there is none. The removal is part of the measured time.
            Scene.DestroyNow(screen?.Node);
            screen = ZQUITools.OpenPrefab(null, Template.Find(SkillSphereController.Path))!.Get<SkillSphereController>()!;
            screen.SetSphereParam();
        }), "ms", "< 16");
        SkillMapView map = screen!.Node.GetBelow<SkillMapView>()!;
        // Counts only what this thread allocates, as a sum over all 100 moves.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            // Sideways the steps cancel each other in pairs; upwards they add up to 400.
            map.Move(new(i % 2 == 0 ? 9 : -9, 4, 0));
        }
        Tell("memory for 100 moves of the map", GC.GetAllocatedBytesForCurrentThread() - before, "bytes", "0");
        Scene.Clear();
    }

    private static SkillTreeDataSet.ClassSkillTreeDataSet MakeTree()
    {
        var tree = new SkillTreeDataSet.ClassSkillTreeDataSet();
        int ring = 1, place = 0;
        // Ring r has 12 * r places. Rings 1 to 5 take 12 + 24 + 36 + 48 + 60 = 180 skills, and the
        // last 20 begin ring 6. Each skill is alone in its group, and both go by the same id.
        for (int id = 1; id <= Skills; id++)
        {
            var skill = new SkillTreeDataSet.SkillInfo { m_skillId = id, m_baseSkillId = id, m_level = 1, m_skillName = $"Skill {id}", m_iconNo = id };
            var group = new SkillTreeDataSet.GroupInfo { m_baseSkillId = id, m_layoutLayer = ring, m_layoutIndex = place, m_maxLevel = 1, m_skillList = [skill] };
            tree.m_skillInfoMap[id] = skill;
            tree.m_groupInfoMap[id] = group;
            tree.m_groupInfoList.Add(group);
            (ring, place) = place + 1 < ring * PlacesOfRing ? (ring, place + 1) : (ring + 1, 0);
        }
        return tree;
    }
}
