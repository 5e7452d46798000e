namespace yxMobile;

/// <summary>The opening film, which a new character sees on its first way into the world.</summary>
public interface IOpenning
{
    bool isOpeningPlayedCharacter(int characterId);

    void initialize();

    void cleanup();

    void proceed();

    void draw(Graphics g);

    void play();

    bool isPlaying();

    bool isPlayed();

    bool isOpeningEnable(int characterId);

    void loadCharacterIds(int slotMax);

    void saveCharacterIds();

    void setOpeningPlayedCharacter(int characterId);

    void doEndProc();

    void registerRecvMessage(RecvMessage rm);

    void checkUserSkipOpening_Soft1OrSelect(MultiKeyInput key);

    bool isSkipOpening();

    bool isFadeOuting();

    void rotateSetting();

    float GetMovieSecLeft();

    bool isEnableMovie();
}
