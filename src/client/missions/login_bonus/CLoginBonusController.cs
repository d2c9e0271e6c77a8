/*
 * Sets up and shows the countdown cut-in: SetParameters places words, digits and characters,
 * LoadBundles fetches the pictures, and BringIn activates the object. SetParameters has to come
 * before LoadBundles, because it switches the character pictures on or off and Load passes over a
 * disabled one. The three pictures load one after another.
 */
using static Veylorn.CountdownLoginBonus;

namespace Veylorn;

/// <summary>The countdown's cut-in: the days that are left, between one or two characters.</summary>
public sealed class CLoginBonusController : Component
{
    /// <summary>How far the words make way for a single character.</summary>
    const float TextShift = 155;

    [Ui] ClipPlayer _animation;
    [Ui] Picture _background, _leftCharacter, _rightCharacter;
    [Ui] Sprite _numSprite10, _numSprite01;
    [Ui] SceneObject _nullText, _nullDays, _nullLastDay;
    [Ui] Label _labelTitle;

    public bool IsAnimationPlaying => _animation.IsPlaying();

    /// <param name="charaPos">On the last day both come, whatever it says.</param>
    public void SetParameters(string title, int dayCount, CharaPos charaPos)
    {
        var side = dayCount == 0 ? CharaPos.Both : charaPos;
        _labelTitle.Text = title;
        // The words move away from a lone character. None acts like Both: no shift, and both
        // pictures enabled.
        _nullText.LocalX = side switch { CharaPos.Left => TextShift, CharaPos.Right => -TextShift, _ => 0 };
        (_leftCharacter.Enabled, _rightCharacter.Enabled) = (side != CharaPos.Right, side != CharaPos.Left);
        SetDays(dayCount);
    }

    public IEnumerator LoadBundles(string backgroundName, string leftCharaName, string rightCharaName)
    {
        yield return Load(_background, "Countdown_BG", backgroundName);
        yield return Load(_leftCharacter, "Trimmed_Whole", leftCharaName);
        yield return Load(_rightCharacter, "Trimmed_Whole", rightCharaName);
    }

    public void BringIn() => Object.Active = true;

    public void SkipAnimation() => _animation.States[0].Time = _animation.States[0].Length;

    void SetDays(int days)
    {
        (_nullDays.Active, _nullLastDay.Active, _numSprite10.Object.Active) = (days > 0, days == 0, days >= 10);
        // A sprite name takes a single digit, so the tens stop at 9; 23 days give 2 and 3.
        SetNumSprite(_numSprite10, Math.Min(days / 10, 9));
        SetNumSprite(_numSprite01, days % 10);
        // Two digits stand mirrored about the centre, so tens at -40 put the ones at 40; a single
        // digit stands at 0.
        _numSprite01.Object.LocalX = days >= 10 ? -_numSprite10.Object.LocalX : 0;
    }

    static void SetNumSprite(Sprite sprite, int num) => sprite.SpriteName = $"Reward_gui_dear_num_gold_{num}";

    static IEnumerator Load(Picture picture, string folder, string name)
    {
        // With no name or a disabled picture nothing is loaded, and the texture stays as it is.
        if (name == "" || !picture.Enabled)
            yield break;
        var loading = new AssetWait<Texture>(folder, name);
        yield return loading;
        picture.Texture = loading.Asset;
    }
}
