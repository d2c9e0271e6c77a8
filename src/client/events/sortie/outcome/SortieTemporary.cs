namespace Veylorn;

/// <summary>The outcome of one sortie, known before it is shown. It outlives the scene while a new card is presented.</summary>
public sealed class SortieTemporary : Singleton<SortieTemporary>
{
    public SortieInfo? sortieInfo { get; private set; }
    public SortieInfo.ThemeSetting? themeSetting { get; private set; }
    /// <summary>The strongest first.</summary>
    public SortieCharaInfo[] attendCharaList { get; private set; } = [];
    /// <summary>Indexes into <see cref="attendCharaList"/>.</summary>
    public int[] cutinOrderList { get; private set; } = [];
    public int totalParamSum { get; private set; }
    public int totalDamage { get; private set; }
    public int chainNum { get; private set; }
    public int chainBonusDamage { get; private set; }
    public float lastDamageCorCoef { get; private set; }
    public ResponseSortieEntry? result { get; set; }

    public void SetMasterData(SortieInfo? info, SortieInfo.ThemeSetting? theme) => (sortieInfo, themeSetting) = (info, theme);

    public void SetValues(SortieCharaInfo[] attending, int[] cutinOrder, int paramSum, int damage, int chain, int chainBonus, float coefficient)
    {
        (attendCharaList, cutinOrderList, totalParamSum, totalDamage) = (attending, cutinOrder, paramSum, damage);
        (chainNum, chainBonusDamage, lastDamageCorCoef) = (chain, chainBonus, coefficient);
    }
}
