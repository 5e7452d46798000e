namespace orv3DEngine;

/// <summary>The actions with which a form, such as a swimmer, stands and moves.</summary>
public sealed record ConstantMovementData(int m_idleMotionId, int m_movingMotionId);
