namespace Veylorn;

/// <summary>Stages one game of the casino; the server decides what happens in it. It sits on the object "CasinoManager" of the game's scene.</summary>
public abstract class CasinoManager : Component
{
    /// <summary>The game wants to leave.</summary>
    public abstract bool isCasinoFinish();

    /// <summary>Its first screen may be seen.</summary>
    public abstract bool isLoadDone();

    public virtual void Init(
        QuestDigest? quest, CasinoType casinoType, RouletteType rouletteType, int hitIdx,
        int[]? payOut, int valueUpRate, int[]? valueUpList, int[]? tableRate, int[]? limitedNum) { }
}
