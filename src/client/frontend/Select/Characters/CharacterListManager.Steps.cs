namespace yxMobile;

/// <summary>What the list does across frames: one thing at a time.</summary>
public sealed partial class CharacterListManager
{
    public enum MODE
    {
        NONE, LOAD, DOWNLOAD, CREATE, DELETE, AUTO_CONNECT
    }

    public abstract class ModeExecute
    {
        public abstract MODE Mode { get; }

        /// <summary>It has ended, and not well.</summary>
        public abstract bool isError();

        public abstract bool enter(ModeController controller);

        public abstract bool exit(ModeController controller);

        /// <param name="frameTime">Seconds.</param>
        /// <returns>False when it is done.</returns>
        public abstract bool proceed(ModeController controller, float frameTime);
    }

    public sealed class ModeController
    {
        private ModeExecute? m_currentExec;

        public bool changeExec(ModeExecute? newExec)
        {
            m_currentExec?.exit(this);
            m_currentExec = newExec;
            return newExec?.enter(this) ?? true;
        }

        public void proceed(float frameTime)
        {
            if (m_currentExec?.proceed(this, frameTime) == false)
            {
                exit();
            }
        }

        public void exit() => changeExec(null);

        public MODE getCurrentExecMode() => m_currentExec?.Mode ?? MODE.NONE;

        public bool isCurrentExecError() => m_currentExec?.isError() == true;
    }
}
