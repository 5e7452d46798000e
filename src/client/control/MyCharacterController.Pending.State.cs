/*
 * Passes each member's call straight to NotBuilt.Yet, without using arguments or controller state.
 */
namespace gameMainParts;

public partial class MyCharacterController
{
    public static void setDontMoveMotionId(int motionId, bool dontMove) => NotBuilt.Yet();

    public bool isWalk() => NotBuilt.Yet<bool>();

    public void copyToInnerParam(float chara_rot_y, float camera_rot_y) => NotBuilt.Yet();
}
