namespace Veylorn;

/// <summary>Leads from a legend's town to the lottery in which that legend can be met.</summary>
public sealed class ButtonLegendGacha : Component
{
    [Ui] Picture _iconTexture;

    int _gachaID;

    public void Initialize(int gachaID)
    {
        _gachaID = gachaID;
        var festival = DataManager.gacha.gacha_info?.fes?.legend_fes?.LastOrDefault(row => row.gacha_id == gachaID);
        _iconTexture.LoadTextureFromBundle("Lottery", festival?.icon ?? "", Object);
    }

    public void OnTouch()
    {
        Sfx.Play("SE_FIX");
        SeqLottery.SetLegendMode(_gachaID);
        SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
    }
}
