/*
 * Gives ProfileEditWindow the one field to edit, its length limit and the request that saves it;
 * the answer goes to Changed, or to Refused with a text of its own for an invalid comment.
 */
using static Veylorn.ProfileTexts;

namespace Veylorn;

/// <summary>Changes what other players read under the player's name.</summary>
public sealed class PanelV3CommentWindow : ProfileEditWindow
{
    [Ui] InputField _inputComment;

    protected override (InputField Input, string Saved)[] Texts => [(_inputComment, Player.comment ?? "")];
    protected override int Longest => MessageMax;

    protected override void Request() => Comment(this, _inputComment.Value,
        () => Changed($"將留言變更為『{Player.comment}』！"), isInvalid => Refused(isInvalid ? "輸入的文字列無法使用。\n※留言最多１０個字\n特殊文字無法使用。" : Failed));
}
