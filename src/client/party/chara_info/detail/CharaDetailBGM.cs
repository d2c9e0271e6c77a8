namespace Veylorn;

/// <summary>Says that the character brings music of its own to a battle, and until when.</summary>
public sealed class CharaDetailBGM : CharaDetailBase
{
    [Ui] Label _labelTimeLimit;

    protected override bool Fill(charaParameter chara)
    {
        var deadline = DataManager.exSoundData.GetBtlBGMDeadlineData($"{chara.bgm}");
        _labelTimeLimit.Text = daSound.DispSoundDeadline(deadline) ? daSound.GetDeadlineTxt(deadline) + "播放" : "";
        return chara.bgm > 0 && daSound.IsUsableSound(deadline);
    }
}
