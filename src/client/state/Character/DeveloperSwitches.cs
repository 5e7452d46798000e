namespace yxMobile;

/// <summary>What developers and game masters can switch on in the running game.</summary>
[Flags]
public enum DeveloperSwitches
{
    /// <summary>Up to a hundred others are drawn. On from the start.</summary>
    ManyCharacters = 1,

    /// <summary>The meshes of walls stop the character too.</summary>
    WallMeshes = 2,

    /// <summary>Lists the input devices on the screen.</summary>
    GamePadInfo = 4,

    StuffStatusInfo = 8,

    /// <summary>The list of friends shows made-up ones; the list of the blocked forgets them.</summary>
    FriendDummies = 16,
    BlockDummies = 32,

    /// <summary>The two special keys.</summary>
    Command1 = 64,
    Command2 = 128,

    /// <summary>The status of a player without values shows that one as offline.</summary>
    OfflineStatus = 256,

    /// <summary>On from the start. The shops have no other look any more.</summary>
    NewShopLook = 512
}
