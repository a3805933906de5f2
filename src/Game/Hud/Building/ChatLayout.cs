/*
 * Builds the chat of a match: its lines, the field to write in, and three buttons on different
 * screens that all call ChatButtonClicked. The hud's legs and respawn panel must exist before
 * Build, which puts buttons on both and a place for the chat on the latter. The panel learns of
 * its content, places and buttons through the fields set here.
 */
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Above one's own health, where nobody fights.
static class ChatLayout
{
    const float Width = 380, Height = 220, Edge = 16, AboveControls = 156, BelowPlayers = 270, BelowReward = 80, Letters = 15, BetweenButtons = 42, Rise = 8;

    /// The lines stay while the player is dead or reads the scoreboard; each of these screens has a button of its own.
    public static ChatPanel Build(RectTransform screen, InGamePlayUi hud, RectTransform onScoreboard) =>
        Box(screen, nameof(ChatPanel), new(Width, Height), new(Edge, AboveControls), Anchor.BottomLeft).With<ChatPanel>((chat, place) =>
        {
            (chat.content, chat.onScoreboard) = (Cover(place, "Content"), onScoreboard);
            // On the other side they buy supplies, whichever hand plays.
            chat.forTheDead = Box(hud.respawningUiPanel.Transform, "ChatPlace", new(Width, BelowPlayers), new(Edge), Anchor.BottomLeft);
            // As the text stands at the bottom, a few lines lie at the lower edge and more of them
            // grow upwards.
            chat.lines = Cover(chat.content, "Lines").Sentence("", Letters);
            (chat.lines.Plain, chat.lines.Wraps, chat.lines.Stands, chat.lines.Shadow) = (true, true, TextHeight.Bottom, Rim);
            var line = Veil(chat.content, "messageInputField", new(Width, ChatPanel.FieldHeight), default, Anchor.BottomLeft);
            chat.messageInputField = line.With<InputField>((field, box) =>
            {
                // The veil's own image cuts off what runs past the edges of the field.
                box.Object.Get<Image>()!.Masks = true;
                // Taken from the chat's peer, so that both keep one limit.
                field.Limit = PhotonChatPeer.LongestLine;
                field.Text = Cover(box, "Text", left: 12, right: 12).Sentence("", Letters);
                field.Caret = Box(box, "Caret", new(2, 18));
                field.Caret.Picture(null, Amber);
            });
            chat.messageInputField.Object.Active = false;
            // The button among the legs needs no entry of its own here, since ControlsLayout
            // enters the whole row.
            hud.sides.Add(place);
            // LastLeg is 5 * (36 + 8) = 220, the sixth place of the row, which ControlsLayout
            // leaves free.
            Opens(hud.legs, 36, new(ControlsLayout.LastLeg, 0), Anchor.BottomLeft).Teaches();
            Opens(hud.respawningUiPanel.Transform, 34, new(Edge + BetweenButtons, -Edge), Anchor.TopLeft);
            Opens(onScoreboard, 38, new(-BetweenButtons, Rise), Anchor.BottomLeft);

            // The three share one key name, and chat.buttons gathers them for the panel.
            RectTransform Opens(Transform parent, float size, Vector2 at, Vector2 on)
            {
                var button = Lens(parent, "chatButton", "news", size, "chatButton", at, on).Does(chat.ChatButtonClicked);
                chat.buttons.Add(button.Object);
                return button;
            }
        });

    /// Below the reward, beside the clock.
    public static RectTransform OnScoreboard(RectTransform screen, float edge) =>
        Box(screen, "ChatPlace", new(Width, BelowReward), new(-edge, 6), Anchor.BottomRight);
}
