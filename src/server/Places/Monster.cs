/*
 * A beast strolls around Home until it is hurt, then follows the one who struck it first and
 * returns blows through Meadow.Hit, until that being dies, leaves the meadow, or the beast is 700
 * units from Home. Step takes one of four courses: dead, fighting, giving up or strolling. They
 * share _wait, which is the time left to be dead or the pause before the next stroll.
 */
using System.Numerics;

namespace Server;

/// <summary>A beast that minds its own business until somebody hits it.</summary>
public sealed class Monster(int id, int model, Words name) : Being(Monsters, id, name)
{
    private const float Territory = 250, GivesUp = 700;
    private const float LiesFor = 6, AwayFor = 12;

    private float _wait = 1;

    public override int Model => model;

    public Vector3 Home { get; init; }

    /// <summary>What the one who beats it learns.</summary>
    public int Exp { get; init; } = 20;

    /// <summary>Dead for so long that nobody sees it any more.</summary>
    public bool IsAway => IsDead && _wait < AwayFor;

    public override void Step(Meadow meadow, float seconds)
    {
        _wait -= seconds;
        if (IsDead)
        {
            if (_wait <= 0)
            {
                (Hp, Position, Goal, Target) = (MostHp, Home, Home, null);
            }
        }
        else if (Target is { IsDead: false } target && meadow.Has(target) && Vector3.Distance(Home, Position) < GivesUp)
        {
            // It stops at half of Reach, so a small move of the target does not put it out of
            // range at once.
            if (Distance(target) > Radius + target.Radius + Meadow.Reach / 2)
            {
                Walk(target.Position, seconds);
            }
            else
            {
                Goal = Position;
                Turn(target.Position);
                meadow.Hit(this, target);
            }
        }
        else if (Target is not null)
        {
            (Target, Hp, _wait) = (null, MostHp, 3);
            Goal = Home;
        }
        else if (Walk(Goal, seconds) && _wait <= 0)
        {
            Goal = Home + new Vector3(meadow.Random.Next(-(int)Territory, (int)Territory), 0, meadow.Random.Next(-(int)Territory, (int)Territory));
            _wait = meadow.Random.Next(4, 12);
        }
    }

    /// <summary>
    /// Death sets _wait to 18: the body lies for 6 seconds, IsAway holds for the last 12, and at 0
    /// Step brings the beast back at Home.
    /// </summary>
    public override void Hurt(Being by, int damage)
    {
        base.Hurt(by, damage);
        Target ??= by;
        if (IsDead)
        {
            (_wait, Goal) = (LiesFor + AwayFor, Position);
        }
    }
}
