/*
 * Lays down the names and shapes through which other code meets the interface: a screen, elements
 * with anchors, graphics, controls and pointer events. Method bodies are empty or give fixed
 * answers, so code compiles against them while no input is handled and nothing is drawn. Image and
 * Text share colour and pointer behaviour through Graphic.
 */
#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.
using Ferrowind.Engine.Assets;
namespace Ferrowind.Engine.Interface;

/// <summary>
/// Width and Height stay 1280 and 720 whatever Resize is given. HitsAt answers with an empty list,
/// not null, so a caller can loop over it at once.
/// </summary>
public sealed class Screen { internal Screen(World world) { } internal void HandleInput() { } internal void Resize(int width, int height) { } internal void Draw(Rendering.QuadBatch batch) { } internal void DrawInWorld(Rendering.QuadBatch batch, Rendering.Camera camera) { } public float Width => 1280; public float Height => 720; public bool IsWide { get; } public IReadOnlyList<SceneObject> HitsAt(Vector2 point) => []; }
public sealed class RectTransform : Transform { public Vector2 AnchorMin, AnchorMax, Pivot, Anchored, SizeDelta; public Vector2 Size { get; } }
/// <summary>
/// A new group changes nothing until it is set: Alpha multiplies what lies below it, and 1 leaves
/// that as it is.
/// </summary>
public sealed class Canvas : Component { public int Order; public bool InWorld; public Rendering.Camera? EventCamera; } public sealed class CanvasGroup : Component { public float Alpha = 1; public bool Interactable = true, IgnoresParents; }
public abstract class Graphic : Component { public Colour Colour = Colour.White; public bool TakesPointer = true; }
public enum FillKind { None, Horizontal, Vertical, Radial } public sealed class Image : Graphic { public Sprite? Sprite; public FillKind Fill; public float FillAmount = 1; public bool Masks; }
public enum TextAlign { Left, Centre, Right } public sealed class Text : Graphic { public string Value = ""; public bool Plain; public float Size = 20; public TextAlign Align; }
public sealed class Button : Component { public bool Interactable = true; public event Action? Clicked; public void Click() { } }
public sealed class Slider : Component { public float Min { get; set; } public float Max { get; set; } public float Value { get; set; } public event Action<float>? Changed; }
public sealed class Toggle : Component { public bool Value { get; set; } public event Action<bool>? Changed; }
public sealed class InputField : Component { public string Value { get; set; } public event Action<string>? Changed, Ended; public void Focus() { } }
public sealed class Dropdown : Component { public List<string> Options; public int Value { get; set; } public event Action<int>? Changed; }
public sealed class ScrollView : Component { public RectTransform Content; public Vector2 Position { get; set; } public bool Pages; public int Page { get; set; } }
/// <summary>
/// Compared by value: two with the same Id are unequal once Position or Moved differs, so compare
/// Id to follow one pointer.
/// </summary>
public readonly record struct Pointer(Vector2 Position, Vector2 Moved, int Id, SceneObject? Pressed);
/// <summary>
/// The empty bodies let a receiver write just the events it needs. A body left out of the class can
/// be called through the interface, not through the class itself.
/// </summary>
public interface IPointerEvents { void OnPointerDown(Pointer p) { } void OnPointerUp(Pointer p) { } void OnPointerClick(Pointer p) { } void OnPointerDrag(Pointer p) { } void OnPointerExit(Pointer p) { } void OnPointerOutside(Pointer p) { } }
