namespace zq3d;

/// <summary>The work of each frame: loading within the owner's time, the action's time, drawing.</summary>
public sealed partial class Model
{
    /// <summary>Of one part in one frame, when the owner does not want to wait.</summary>
    private const int MostSteps = 30;

    /// <param name="animTime">65536 for each frame of a clip.</param>
    /// <param name="timeLimit">Milliseconds from <paramref name="startTime"/> that loading may take.</param>
    /// <param name="atHairId">The slot that is loaded first; -1 for none.</param>
    /// <param name="noWait">Loads as much as the time allows, instead of one step.</param>
    /// <param name="attachParts">This model is itself a part, in slot <paramref name="attachPartsId"/>.</param>
    public void proceed(int animTime, float motionSpeed, long timeLimit, long startTime, bool loadModel, int atHairId, bool noWait,
        bool attachParts, int attachPartsId)
    {
        bool animates = loadModel ? Load(timeLimit, startTime, atHairId, noWait, attachParts, attachPartsId) : isModelCreated();
        if (animates)
        {
            Animate(animTime, motionSpeed);
        }
        else
        {
            m_time += animTime;
        }
    }

    /// <summary>With the parts that it carries.</summary>
    public new void draw()
    {
        if (!isVisible() || !isModelCreated() || m_inTime < 0)
        {
            return;
        }
        updatePose();
        bool waits = m_drawWait;
        base.draw();
        if (waits)
        {
            return;
        }
        foreach (AttachMdl part in m_arrayAttach)
        {
            if (Shown(part) is { } model)
            {
                model.getTransform().copyFrom(getTransform());
                model.draw();
            }
        }
    }

    /// <returns>Whether the action may go on.</returns>
    private bool Load(long timeLimit, long startTime, int atHairId, bool noWait, bool attachParts, int attachPartsId)
    {
        if (!isModelCreated())
        {
            bool isHair = attachParts && atHairId >= 0;
            if (isHair && atHairId == attachPartsId)
            {
                cancelDrawWait();
            }
            if (loadProceed(timeLimit, startTime, noWait) == RLP_ERROR || !isHair && !isModelCreated())
            {
                return false;
            }
        }
        LoadWaitingPart(timeLimit, startTime, noWait);
        if (InSlot(m_attach, atHairId)?.m_obj is { } hair && hair.isModelCreating())
        {
            Drive(hair, timeLimit, startTime, noWait);
            if (!noWait)
            {
                return isModelCreated();
            }
        }
        foreach (AttachMdl part in m_arrayAttach)
        {
            if (part.m_obj is { } model && model.isModelCreating() && model.isVisible()
                && (IsTimeUp(timeLimit, startTime) || model.loadProceed("noHair") == RLP_OK && !noWait))
            {
                break;
            }
        }
        return true;
    }

    /// <summary>One part in a frame. A part that has failed takes its place too, so that the owner sees the error.</summary>
    private void LoadWaitingPart(long timeLimit, long startTime, bool noWait)
    {
        for (int i = 0; i < m_loadedAfterAttach.Count; i++)
        {
            AttachMdl part = m_loadedAfterAttach[i];
            if (part.m_obj is not { } model)
            {
                continue;
            }
            if (model.isModelCreated() || model.isError())
            {
                m_loadedAfterAttach.RemoveAt(i);
                RemoveSlot(m_attach, part);
                attach(part, loadedAfterAttach: false);
                return;
            }
            if (model.isModelCreating())
            {
                Drive(model, timeLimit, startTime, noWait);
                return;
            }
        }
    }

    private static void Drive(MdlBase part, long timeLimit, long startTime, bool noWait)
    {
        for (int step = 0; step < MostSteps && part.loadProceed("hair") == RLP_OK; step++)
        {
            part.cancelDrawWait();
            if (!noWait || part.isModelBaseCreated() || IsTimeUp(timeLimit, startTime))
            {
                return;
            }
        }
    }
}
