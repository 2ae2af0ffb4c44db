/*
 * Passes physics events on to components. Contact and Trigger choose the callback, and TellBoth
 * hands it to TellSide once for each collider, with the contact as that side feels it. TellSide
 * then has Tell go through the components of the collider's object and of its body's object.
 */
namespace Blueline.Engine;

/// <summary>Tells both sides of a contact or an overlap: on the collider's object and on its body's object.</summary>
static class Notices
{
    delegate void Notice(Component listener, in Contact contact);

    static readonly Notice Began = (Component listener, in Contact contact) => listener.ContactBegan(contact);
    static readonly Notice Stayed = (Component listener, in Contact contact) => listener.ContactStayed(contact);
    static readonly Notice Entered = (Component listener, in Contact contact) => listener.TriggerEntered(contact.Other);
    static readonly Notice Left = (Component listener, in Contact contact) => listener.TriggerLeft(contact.Other);

    public static void Contact(in Contact contact, bool began) => TellBoth(contact, began ? Began : Stayed);
    public static void Trigger(Collider a, Collider b, bool entered) =>
        TellBoth(new() { Own = a, Other = b }, entered ? Entered : Left);

    static void TellBoth(in Contact contact, Notice notice)
    {
        TellSide(contact, notice);
        TellSide(new(contact.Other, contact.Own, contact.Point, -contact.Normal, -contact.Impulse, -contact.RelativeVelocity),
            notice);
    }

    static void TellSide(in Contact contact, Notice notice)
    {
        Tell(contact.Own.Owner, contact, notice);
        // A collider on its body's own object is told once, not twice.
        if (contact.Own.Body is { } body && body.Owner != contact.Own.Owner) Tell(body.Owner, contact, notice);
    }

    static void Tell(SceneObject thing, in Contact contact, Notice notice)
    {
        // Both conditions are read anew before each call, since a listener may change the
        // components or switch the object off.
        for (int i = 0; i < thing.Components.Count && thing.ActiveInHierarchy; i++)
        {
            var listener = thing.Components[i];
            // An exception that Log.Survives accepts ends only this listener's call; any other
            // leaves the loop, and the rest go untold.
            try { notice(listener, contact); }
            catch (Exception fault) when (Log.Survives(fault, listener)) { }
        }
    }
}
