/*
 * Shows the current wave and the total as digit sprites while the entry clip plays. Dismiss starts
 * the exit clip, and OnFrame hides the banner once that clip has ended.
 */
namespace Veylorn;

/// <summary>The banner that tells which wave begins.</summary>
public sealed class PanelWaveInfo : Component
{
    const string _numberSpriteName = "btl_gui_waveNum_";

    [Ui] Sprite _digit1Num, _digit1Max;

    /// <summary>Ones, then tens.</summary>
    [Ui] Sprite[] _digit2Num, _digit2Max;
    [Ui] ClipPlayer _myAnim;

    bool _finishFlag;

    public void Initialize(int wave, int waves)
    {
        Show(wave, _digit1Num, _digit2Num);
        Show(waves, _digit1Max, _digit2Max);
        (_finishFlag, Object.Active) = (false, true);
        _myAnim.Restart("WaveInfo_In_00");
    }

    public void Dismiss()
    {
        _myAnim.Restart("WaveInfo_Out_00");
        _finishFlag = true;
    }

    /// <summary>
    /// Up to 9 the single sprite is used, above that the pair: 12 puts 2 in pair[0] and 1 in
    /// pair[1]. Hundreds are dropped.
    /// </summary>
    static void Show(int number, Sprite single, Sprite[] pair)
    {
        single.Object.Active = number <= 9;
        pair[0].Object.Active = pair[1].Object.Active = number > 9;
        single.SpriteName = pair[0].SpriteName = _numberSpriteName + number % 10;
        pair[1].SpriteName = _numberSpriteName + number / 10 % 10;
    }

    protected override void OnFrame()
    {
        if (_finishFlag && !_myAnim.IsPlaying())
            _finishFlag = Object.Active = false;
    }
}
