namespace yxMobile;

/// <summary>The opening film, which a new character sees on its first way into the world.</summary>
public interface IOpenning
{
    bool isOpeningPlayedCharacter(int characterId);

    void initialize();

    void cleanup();

    void proceed();

    void draw(Graphics g);

    void setName(string name);

    void play();

    bool isPlaying();

    bool isPlayed();

    bool isOpeningEnable(int characterId);

    void loadCharacterIds(int slotMax);

    void saveCharacterIds();

    void setOpeningPlayedCharacter(int characterId);

    bool isDownloadFinish();

    bool isSkip();

    void doEndProc();

    bool isUserSkipEnable();

    void registerRecvMessage(RecvMessage rm);

    void skipOpening(bool stepSkip);

    void checkUserSkipOpening_Soft1OrSelect(MultiKeyInput key);

    bool isSkipOpening();

    bool isFadeOuting();

    void rotateSetting();

    void startResourceGet();

    float GetMovieSecLeft();

    bool isEnableMovie();
}
