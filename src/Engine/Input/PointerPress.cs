using System.Numerics;

namespace Tessaro.Engine;

/// <summary>What a pointer does from press to release, and which handlers are told.</summary>
internal sealed class PointerPress(Input input, Camera camera, InputReport start)
{
    private readonly PointerEvent pointer = new()
    {
        Pointer = start.Pointer,
        Position = start.Position,
        PressPosition = start.Position,
        WorldPosition = camera.ToWorld(start.Position),
    };

    private SceneObject? pressed;
    private bool isOver = true;
    private bool isDragging;

    /// <param name="mayClick">False for a press that only drags.</param>
    public void Begin(bool mayClick)
    {
        var hit = input.Hit(pointer.Position)?.Object;
        pressed = mayClick ? FindPressable(hit) : null;
        pointer.DragTarget = FindDraggable(hit);
        Tell(handler => handler.OnPointerDown(pointer));
    }

    public void Move(Vector2 position)
    {
        if (position == pointer.Position)
            return;

        MoveTo(position);
        if (isOver && pressed is not null && !IsOverPressed())
            Leave();

        var way = position - pointer.PressPosition;
        if (!isDragging && (DragTarget?.Follow(way) ?? way).Length() > input.DragThreshold)
            BeginDrag();
        if (isDragging)
            Drag();
    }

    public void End(Vector2 position)
    {
        Move(position);
        Tell(handler => handler.OnPointerUp(pointer));
        if (pressed is not null && IsOverPressed())
            Tell(handler => handler.OnPointerClick(pointer));
        else
            Leave(); // something may have covered it under a pointer that didn't move
        EndDrag();
    }

    /// <summary>Ends it without a click.</summary>
    public void Cancel()
    {
        Tell(handler => handler.OnPointerUp(pointer));
        Leave();
        EndDrag();
    }

    private IDragHandler? DragTarget => pointer.DragTarget is Component { IsRunning: false } ? null : pointer.DragTarget;

    private static SceneObject? FindPressable(SceneObject? from)
    {
        while (from is not null && !from.Components.Any(IsPressable))
            from = from.Parent;
        return from;
    }

    private static bool IsPressable(Component component) => component is IPressHandler && component.IsRunning;

    private static IDragHandler? FindDraggable(SceneObject? from)
    {
        for (; from is not null; from = from.Parent)
        {
            foreach (var component in from.Components)
            {
                if (component is IDragHandler handler && component.IsRunning)
                    return handler;
            }
        }

        return null;
    }

    private void MoveTo(Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.WorldPosition = camera.ToWorld(position);
    }

    private bool IsOverPressed() => FindPressable(input.Hit(pointer.Position)?.Object) == pressed;

    private void Leave()
    {
        if (!isOver)
            return;

        isOver = false;
        Tell(handler => handler.OnPointerExit(pointer));
    }

    private void BeginDrag()
    {
        isDragging = true;
        if (DragTarget is not { } target)
            return;

        Stage.Guard(() => target.OnBeginDrag(pointer), target);
        if (pressed is null || DragTarget is null || (DragTarget as Component)?.Object == pressed)
            return;

        // Another handler gets the drag now, so releasing the pointer here is no click.
        Tell(handler => handler.OnPointerUp(pointer));
        pressed = null;
    }

    private void Drag()
    {
        if (DragTarget is { } target)
            Stage.Guard(() => target.OnDrag(pointer), target);
    }

    private void EndDrag()
    {
        if (isDragging && DragTarget is { } target)
            Stage.Guard(() => target.OnEndDrag(pointer), target);
    }

    private void Tell(Action<IPressHandler> call)
    {
        if (pressed is not { IsActive: true })
            return;

        foreach (var handler in pressed.Components.Where(IsPressable).Cast<IPressHandler>().ToArray())
        {
            Stage.Guard(() => call(handler), handler);
        }
    }
}
