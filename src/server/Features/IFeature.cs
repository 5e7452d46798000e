namespace Server;

/// <summary>
/// A subject of the game that hears what happens in the world. A class that implements it is found by itself. Each world has one object of it
/// (<see cref="LocalWorld.Feature"/>), which holds what belongs to no single character; the rest is <see cref="Stateful.State"/>.
/// Of its members only those that are <see cref="KeptAttribute"/> outlive the program.
/// </summary>
public interface IFeature
{
    /// <summary>Its bits of the word that tells an arriving client what this world can do.</summary>
    int ClientFlags => 0;

    /// <summary>A new character was made.</summary>
    void Created(Character character)
    {
    }

    /// <summary>A character was deleted, alone or with its account. It is out of the world already.</summary>
    void Deleted(Character character)
    {
    }

    /// <summary>An account was deleted with all its characters.</summary>
    void Deleted(Roster roster, LocalWorld world)
    {
    }

    /// <summary>The character has come into a zone. Send what its client must know.</summary>
    void Entered(Character character)
    {
    }

    /// <summary>The character goes out of its zone: to another one, or out of the game.</summary>
    void Leaving(Character character)
    {
    }

    /// <summary>After <see cref="Leaving"/>: the player has left the game, or the connection is lost.</summary>
    void Gone(Character character)
    {
    }

    /// <summary>Before <see cref="Entered"/>: the connection was lost for a while, and the player goes on as if nothing had been.</summary>
    void Resumed(Character character)
    {
    }

    void Killed(Being by, Being victim)
    {
    }

    void Talked(Character character, Villager villager)
    {
    }

    void LevelChanged(Character character)
    {
    }

    /// <summary>A player has done something that <see cref="Deeds"/> count.</summary>
    void Did(Character character)
    {
    }

    /// <summary>Time goes by.</summary>
    void Step(LocalWorld world, float seconds)
    {
    }
}
