/*
 * Checks how characters grow: one test learns the whole skill tree of every class on a bare
 * character, the other changes class in a running world. Both compare sets, so a missing skill or
 * parcel is noticed as well as one too many.
 */
using Xunit;
using Server;

namespace ServerTests;

public sealed class GrowthTests
{
    [Fact]
    public void EveryClassLearnsItsWholeTreeInTheOrderOfItsPlan()
    {
        foreach (CharacterClass job in CharacterClass.All)
        {
            var me = new Character(1, "Juniper", job.Id) { Level = Character.HighestLevel };
            SkillTree tree = me.State<SkillTree>();
            TreeNode[] nodes = [.. TreeNode.Of(job.Id)];
            // Goes level by level through all nodes, so each reaches level 1 before any is raised
            // to 2.
            for (int level = 1; level <= nodes.Max(static node => node.Levels); level++)
            {
                // Passes over what is known already. The query is lazy, so this is asked right
                // before each node's turn.
                foreach (TreeNode node in nodes.Where(node => node.Levels >= level && tree.LevelOf(me, job.Id, node.Id) < level))
                {
                    Assert.Equal(TreeResult.Done, tree.Learn(me, node.SkillAt(level), level));
                }
            }
            // Of an active node the skill of its highest level alone may remain known, not the
            // lower ones.
            Assert.Equal(nodes.Where(static node => node.Passive is null).Select(static node => node.Skills[^1]).ToHashSet(),
                Skill.KnownTo(me).Where(skill => nodes.Any(node => node.Skills.Contains(skill))).ToHashSet());
        }
    }

    [Fact]
    public async Task TheFirstWeaponOfAClassWaitsAtThePostOfficeWhenTheBagIsFull()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.Enter("Mira");
        lock (world.Gate)
        {
            Character me = world.Characters.Single();
            // No slot is free from here on, so the new weapon has to go to the post.
            me.Bag.Capacity = me.Bag.All.Count;
            ItemKind[] parcel = Post(me);
            ChatCommands.TryRun(me, "!class wizard");
            // Leaves the kinds that the class change added, which must be exactly one.
            ItemKind weapon = Assert.Single(Post(me).Except(parcel));
            Assert.True(weapon.Suits(me));
        }

        static ItemKind[] Post(Character me) => [.. me.Roster.State<PostalStorage>().Bag.All.Select(static item => item.Kind)];
    }
}
