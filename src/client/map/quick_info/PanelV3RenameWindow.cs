/*
 * Supplies ProfileEditWindow with two inputs, their saved values, the length limit and the
 * request.
 */
using static Veylorn.ProfileTexts;

namespace Veylorn;

/// <summary>Changes the player's name and the hero's.</summary>
public sealed class PanelV3RenameWindow : ProfileEditWindow
{
    [Ui] InputField _inputUserName, _inputHeroName;

    protected override (InputField Input, string Saved)[] Texts => [(_inputUserName, Player.name ?? ""), (_inputHeroName, Player.heroName ?? "")];
    protected override int Longest => NameMax;

    /// <summary>
    /// The record is updated before the success callback, so the message shows the new names.
    /// </summary>
    protected override void Request() => Rename(this, _inputUserName.Value, _inputHeroName.Value,
        () => Changed($"玩家名稱『{Player.name}』\n主人公名變更為『{Player.heroName}』！"), isInvalid => Refused(isInvalid ? InvalidName : Failed));
}
