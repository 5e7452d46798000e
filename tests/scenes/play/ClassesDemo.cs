/*
 * Tries the skills of three classes in the running game and throws when one has no effect. For
 * each class, the server changes the character, the client is awaited, and Use is called for each
 * skill but the escapes. Use first resets both boars and the player on the server, then presses
 * the real keys, and at last HasWorked judges the outcome from server state.
 */
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>Each class uses each of its skills by its key, between two monsters that do not strike back.</summary>
public sealed class ClassesDemo : PlayDemo
{
    private const int Sturdy = 50000, BystanderId = 900;
    /// <summary>
    /// Used as it is for resting and staying, and times 1000 for the cool-down, which makes 600000.
    /// </summary>
    private const float Patience = 600;

    private Monster _target = null!, _bystander = null!;

    protected override void Steps()
    {
        Act("two boars", () =>
        {
            Play.OnServer(static me => me.SetLevel(3));
            _target = Play.Face("boar", distance: 150);
            // Stands about 112 units from the target, so that a skill with a radius can be told
            // from one that hits a single monster.
            _bystander = new(BystanderId, _target.Kind, new(_target.Position + new Vector3(-110, 0, -20), 0));
            _bystander.Stay(Patience);
            Play.OnServer(me => me.Zone.Add(_bystander));
            Play.Run(3);
        });
        foreach ((string job, int number) in new[] { ("wizard", 1), ("cleric", 2), ("thief", 4) })
        {
            Act($"a {job}", () =>
            {
                Play.OnServer(me => new ClassCommand().Run(me, job));
                Play.Until(() => Play.Game.m_myClass == number);
                Play.Run(0.5);
            });
            // Level 3 matches the level the player was given, so this made-up character knows what
            // the player should know.
            foreach (Skill skill in Skill.KnownTo(new Character(0, job, number) { Level = 3 }).Where(static skill => skill.Kind != SkillKind.Escape))
            {
                Act($"{job} {skill.Name.En}", () => Use(skill));
            }
        }
    }

    private void Use(Skill skill)
    {
        ShortcutManager2 palettes = Play.Game.m_MainUI.m_shortcutManager2;
        Play.OnServer(me =>
        {
            // Full health each time keeps the damage of an earlier skill from counting for this
            // one.
            foreach (Monster beast in new[] { _target, _bystander })
            {
                (beast.Hp, beast.MostHp, beast.Rest) = (Sturdy, Sturdy, Patience);
                // Holds back the first skill the beast knows; Rest alone is set for its plain
                // blows.
                beast.State<CoolDowns>().Start(beast, Skill.KnownTo(beast).First().Id, (int)Patience * 1000);
            }
            me.Rest = Patience; // no plain blows: all damage is the skill's
            // Aims at half health: at 100 of 100 the amount is 50. A heal then has something to
            // restore, and HasWorked compares with the same half.
            me.Hurt(me, me.Hp - me.MostHp / 2);
            new BurstCommand().Run(me, "");
        });
        // The server's changes reach the client later, so the key must wait until the skill is on
        // a palette, usable, and no cast is running.
        Play.Until(() => palettes.getShortcutSkill(skill.Id) is not null && palettes.checkUseSkill(skill.Id) == GameDataSet.SkillEnableResult.OK
            && !Play.Game.isCastingAnimMeter(), seconds: 10);
        int[] place = palettes.getShortcutSkill(skill.Id)!;
        // The first number is the palette, the second the digit key. For { 1, 3 }, V is pressed
        // until palette 1 shows, and then Digit3.
        while (palettes.m_palletNo != place[0])
        {
            Play.Press(KeyCode.V);
        }
        Play.Run(1);
        Play.Press(KeyCode.Digit0 + place[1]);
        if (Play.Game.isOpenSubTargetWindow())
        {
            Play.Press(KeyCode.Return);
        }
        Play.Until(() => !Play.Game.checkSkillDowntime(skill.Id), seconds: 10);
        if (!Play.OnServer(me => HasWorked(skill, me)))
        {
            throw new InvalidOperationException($"{skill.Name.En} did nothing.");
        }
        Play.Run(0.4);
    }

    /// <summary>
    /// In the last arm &lt; and &gt; bind before ==, and == before &amp;&amp;. The target must be
    /// hurt, and the bystander hurt exactly when the skill has a radius: with radius 0, a bystander
    /// at 49000 makes it fail.
    /// </summary>
    private bool HasWorked(Skill skill, Character me) => skill.Kind switch
    {
        SkillKind.Heal => me.Hp > me.MostHp / 2,
        SkillKind.Buff => me.State<Buffs>().All.Any(buff => buff.Skill == skill),
        SkillKind.Curse => _target.State<Buffs>().All.Any(buff => buff.Skill == skill),
        _ => _target.Hp < Sturdy && _bystander.Hp < Sturdy == skill.Radius > 0,
    };
}
