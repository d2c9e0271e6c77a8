/*
 * Shows the character's profile; the text is set first because AdjustWindowSize measures it.
 */
namespace Veylorn;

/// <summary>Who the character is.</summary>
public sealed class CharaDetailProfile : CharaDetailBase
{
    [Ui] Label _txtProfile;

    protected override bool Fill(charaParameter chara)
    {
        _txtProfile.SetParagraphs(chara.profile);
        AdjustWindowSize();
        return true;
    }
}
